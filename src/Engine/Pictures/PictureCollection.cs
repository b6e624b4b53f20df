using Microsoft.Win32.SafeHandles;

namespace Marigold.Engine;

/// <summary>The pictures that one file holds, by name, and the pages they lie on.</summary>
internal sealed record PictureCollection(SafeFileHandle File, Dictionary<string, Picture> Pictures, PicturePage[] Pages) : IDisposable
{
    public void Dispose()
    {
        foreach (var page in Pages)
        {
            page.LetGo();
        }
        File.Dispose();
    }
}
