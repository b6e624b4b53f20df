/*
 * Collects the saved-game keys of everything won so far, so that a caller can later check each of
 * them against a save with IsSaved. Now goes through the catalogues, stickers, purchases and
 * quests and builds each key from the record's position.
 */
using Marigold.Game;

namespace Marigold.Driver;

/// <summary>Everything that the player must never lose once it is won, by its keys in the saved game.</summary>
public static class Winnings
{
    private static readonly (string Key, CatalogueKind Kind)[] Catalogues =
    [
        ("HumanCharacter", CatalogueKind.Human),
        ("AnimalCharacter", CatalogueKind.Animal),
        ("SpiritCharacter", CatalogueKind.Spirit),
        ("SpecialItem", CatalogueKind.Item),
    ];

    /// <summary>
    /// Reads the game's current state, not a save. The set is a copy, so two calls can be compared.
    /// </summary>
    public static HashSet<string> Now()
    {
        var won = new HashSet<string>();
        foreach (var (key, kind) in Catalogues)
        {
            Add(key, "IsUnlocked", CatalogueTarget.Records(kind), record => ((UnlockData)record).IsUnlocked);
        }
        for (int i = 0; i < GameData.StickerCollections.Count; i++)
        {
            Add($"StickerCollection_{i}_Sticker", "IsDiscovered", GameData.StickerCollections[i].Stickers, sticker => sticker.IsDiscovered);
        }
        Add("IapProduct", "IsPurchased", GameData.IapProducts, product => product.IsPurchased);
        Add("Quest", "IsCompleted", GameData.Quests, quest => quest.IsCompleted);
        return won;

        void Add<T>(string key, string flag, IReadOnlyList<T> records, Predicate<T> isWon)
        {
            for (int i = 0; i < records.Count; i++)
            {
                if (isWon(records[i]))
                {
                    // The fourth quest gives VOXA_Quest_3_IsCompleted. The index is the place in
                    // the list, so reordering records changes their keys.
                    won.Add($"VOXA_{key}_{i}_{flag}");
                }
            }
        }
    }

    /// <summary>
    /// A key that is missing from the save counts as not won.
    /// </summary>
    public static bool IsSaved(Preferences save, string won) => save.Get(won, false);
}
