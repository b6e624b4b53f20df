using Microsoft.Win32.SafeHandles;

namespace Marigold.Engine;

/// <summary>The pictures of one file, by name, and the pages that contain them.</summary>
internal sealed record PictureCollection(SafeFileHandle File, Dictionary<string, Picture> Pictures, PicturePage[] Pages) : IDisposable
{
    public void Dispose()
    {
        foreach (var page in Pages)
        {
            page.Free();
        }
        File.Dispose();
    }
}
