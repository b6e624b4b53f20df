using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Identifies a sticker by its page in the book and its index there. Content writes it as "KitchenHall/Cherry cupcake".</summary>
public sealed class StickerData
{
    public StickerCollection stickerCollection;
    public int stickerId;

    public StickerData()
    {
    }

    /// <summary>Clamps the index to the stickers of the page.</summary>
    public StickerData(StickerCollection stickercollection, int stickerid)
    {
        stickerCollection = stickercollection;
        int last = StickerBookConfig.StickerCollections[(int)stickercollection].Stickers.Count - 1;
        stickerId = Math.Max(0, Math.Min(stickerid, last));
    }

    public Picture? Picture => StickerBookConfig.StickerCollections[(int)stickerCollection].Stickers[stickerId].Image.Picture;

    /// <summary>The player's record of the sticker.</summary>
    public GameData.StickerData Record => GameData.StickerCollections[(int)stickerCollection].Stickers[stickerId];

    public static StickerData? Find(string path)
    {
        if (path.Split('/') is not [var page, var name] || !Enum.TryParse(page, out StickerCollection collection))
        {
            return null;
        }
        int id = StickerBookConfig.StickerCollections[(int)collection].Stickers.FindIndex(sticker => sticker.Name == name);
        return id < 0 ? null : new(collection, id);
    }
}
