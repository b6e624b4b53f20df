/*
 * Runs one walk over the records for saving, loading, writing defaults and completing an older
 * save. VisitKeys creates a visitor for the task, and the methods below hand it a key and a field
 * by reference, so that the visitor can read or replace the value. InitLists has to size the lists
 * first, because their counts decide which keys are visited. Key texts are the save format: a
 * changed text no longer matches what players have stored.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Game;

// Lists every saved key with its field and its default value.
public static partial class GameData
{
    private static void VisitKeys(SaveKeyVisitor.Task task)
    {
        var keys = new SaveKeyVisitor(store, task, Clock.Now);
        PlayerKeys(keys);
        SettingKeys(keys);
        WorldKeys(keys);
        // The dock, like the areas in WorldKeys, is visited through ResetOnUpgrade instead of the
        // plain visitor, so a key added inside DockKeys or AreaKeys gets that treatment too.
        DockKeys(keys.ResetOnUpgrade);
        TimeKeys(keys);
        UnlockKeys(keys, "HumanCharacter", HumanCharacters, HumanConfig.HumanCharacters);
        UnlockKeys(keys, "AnimalCharacter", AnimalCharacters, AnimalConfig.AnimalCharacters);
        UnlockKeys(keys, "SpiritCharacter", SpiritCharacters, SpiritConfig.SpiritCharacters);
        UnlockKeys(keys, "SpecialItem", SpecialItems, ItemConfig.SpecialItems);
        SpecialFoodKeys(keys);
        StickerKeys(keys);
        QuestKeys(keys);
        // A product inserted at the front of the configuration would take over the purchase stored
        // as IapProduct_0_IsPurchased, so new products belong at the end.
        for (int i = 0; i < IapProducts.Count; i++)
        {
            keys.Flag($"IapProduct_{i}_IsPurchased", ref IapProducts[i].IsPurchased);
        }
    }

    private static void PlayerKeys(SaveKeyVisitor keys)
    {
        keys.Field("Player_DailyRewardCombo", ref Player.DailyRewardCombo, 0);
        keys.Field("Player_TutorialProgress", ref Player.TutorialProgress, 0);
        // A list's indexer can't be passed by reference, but an element of its span can. The list
        // must not grow or shrink while the span is in use.
        var money = CollectionsMarshal.AsSpan(Player.Money);
        for (int i = 0; i < money.Length; i++)
        {
            // Currencies beyond the end of StarterMoney start at zero: with two amounts
            // configured, Player_Money_2 gets 0.
            keys.Field($"Player_Money_{i}", ref money[i], GameConfig.Player.StarterMoney.ElementAtOrDefault(i));
        }
        keys.Flag("Player_RateGame", ref Player.RateGame);
        keys.Flag("Player_UnlockGame", ref Player.UnlockGame);
    }

    private static void SettingKeys(SaveKeyVisitor keys)
    {
        keys.Field("Setting_AudioMusicVolume", ref Setting.AudioMusicVolume, GameConfig.Setting.AudioMusicVolume);
        keys.Field("Setting_AudioSoundVolume", ref Setting.AudioSoundVolume, GameConfig.Setting.AudioSoundVolume);
    }

    private static void WorldKeys(SaveKeyVisitor keys)
    {
        keys.Flag("World_IsSet", ref World.IsSet);
        // A cast enum can't be passed by reference, so the cycle travels through a local number.
        // Without the assignment afterwards, a loaded cycle would be lost.
        int cycle = (int)World.Cycle;
        keys.Field("World_Cycle", ref cycle, 0);
        World.Cycle = (DayNightCycle)cycle;
        for (int i = 0; i < World.Areas.Count; i++)
        {
            AreaKeys(keys.ResetOnUpgrade, $"World_Area_{i}_", World.Areas[i]);
        }
    }

    private static void AreaKeys(SaveKeyVisitor keys, string area, WorldData.AreaData data)
    {
        StarterKeys(keys, area, data);
        PlacementKeys(keys, area, "Human", data.HumanCharacters);
        PlacementKeys(keys, area, "Animal", data.AnimalCharacters);
        PlacementKeys(keys, area, "Spirit", data.SpiritCharacters);
        keys.Time(area + "LockTime", ref data.LockTime);
    }

    private static void StarterKeys(SaveKeyVisitor keys, string prefix, StarterFlags flags)
    {
        keys.Flag(prefix + "IsSetStarterHuman", ref flags.IsSetStarterHuman);
        keys.Flag(prefix + "IsSetStarterAnimal", ref flags.IsSetStarterAnimal);
        keys.Flag(prefix + "IsSetStarterSpirit", ref flags.IsSetStarterSpirit);
    }

    private static void PlacementKeys<T>(SaveKeyVisitor keys, string area, string kind, List<T> placements) where T : Placement, new()
    {
        // The inner keys and key come from the visitor, once per list entry, and hide the outer
        // visitor on purpose of the callback's signature.
        keys.List($"{area}{kind}Character", placements, (keys, key, placement) =>
        {
            // The default is -1 because 0 is already the index of the first catalogue entry.
            keys.Field($"{key}{kind}CharacterId", ref placement.CharacterId, -1);
            keys.Field(key + "AreaPosition", ref placement.AreaPosition, Vector3.Zero);
            keys.Field(key + "IdleSpotId", ref placement.IdleSpotId, -1);
            // T is only known to be a Placement, so the runtime type decides about further keys.
            // The two tests are independent: a placement that matches both gets both sets.
            if (placement is WorldData.AreaData.AnimalCharacterData animal)
            {
                keys.Field(key + "ClingSpotId", ref animal.ClingSpotId, -1);
            }
            if (placement is BodyPlacement body)
            {
                keys.Field(key + "SitSpotId", ref body.SitSpotId, -1);
                keys.Field(key + "SleepSpotId", ref body.SleepSpotId, -1);
                keys.Field(key + "WaterAreaId", ref body.WaterAreaId, -1);
            }
        });
    }

    private static void DockKeys(SaveKeyVisitor keys)
    {
        StarterKeys(keys, "Dock_", Dock);
        DockedKeys(keys, "Human", Dock.HumanCharacters);
        DockedKeys(keys, "Animal", Dock.AnimalCharacters);
        DockedKeys(keys, "Spirit", Dock.SpiritCharacters);
    }

    private static void DockedKeys<T>(SaveKeyVisitor keys, string kind, List<T> docked) where T : CharacterReference, new() =>
        keys.List(
            $"Dock_{kind}Character", docked, (keys, key, entry) => keys.Field($"{key}{kind}CharacterId", ref entry.CharacterId, -1));

    private static void TimeKeys(SaveKeyVisitor keys)
    {
        // DateTime is a value type, so the span is needed here to change the elements inside the
        // list.
        var times = CollectionsMarshal.AsSpan(Times);
        for (int i = 0; i < times.Length; i++)
        {
            // The key holds the name of the TimeKey, not its number, so renaming a member changes
            // its key. The cast relies on members numbered from 0 without gaps, as does the index
            // in IsTimeReached.
            keys.Time($"Time_{(TimeKey)i}", ref times[i]);
        }
    }

    /// <summary>
    /// Entries and catalogue run in parallel: InitLists creates one entry per catalogue item, so
    /// index i means the same thing in both.
    /// </summary>
    private static void UnlockKeys(
        SaveKeyVisitor keys, string kind, IReadOnlyList<UnlockData> entries, IReadOnlyList<CatalogueEntry> catalogue)
    {
        for (int i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            // An entry without an unlock method starts unlocked, but starts discovered only if it
            // also has StartInDock. One that requires a video starts with both false, even with
            // StartInDock.
            bool isFree = catalogue[i].UnlockMethod == UnlockMethod.None;
            string key = $"{kind}_{i}_";
            keys.Flag(key + "IsSet", ref entry.IsSet);
            keys.Field(key + "IsDiscovered", ref entry.IsDiscovered, isFree && catalogue[i].StartInDock);
            keys.Flag(key + "IsDisplayed", ref entry.IsDisplayed);
            keys.Field(key + "IsUnlocked", ref entry.IsUnlocked, isFree);
            keys.Flag(key + "IsGiftUnlocked", ref entry.IsGiftUnlocked);
            keys.Field(key + "TemporaryUnlockCount", ref entry.TemporaryUnlockCount, 0);
        }
    }

    private static void SpecialFoodKeys(SaveKeyVisitor keys)
    {
        for (int i = 0; i < SpecialFoods.Count; i++)
        {
            keys.Flag($"SpecialFood_{i}_IsSet", ref SpecialFoods[i].IsSet);
            DiscoveryKeys(keys, $"SpecialFood_{i}_", SpecialFoods[i]);
        }
    }

    private static void StickerKeys(SaveKeyVisitor keys)
    {
        for (int i = 0; i < StickerCollections.Count; i++)
        {
            // Both indexes are part of the key, as in StickerCollection_1_Sticker_4_IsDiscovered,
            // so moving a sticker within its collection or to another one changes its key.
            for (int j = 0; j < StickerCollections[i].Stickers.Count; j++)
            {
                DiscoveryKeys(keys, $"StickerCollection_{i}_Sticker_{j}_", StickerCollections[i].Stickers[j]);
            }
        }
    }

    /// <summary>
    /// Shared by foods and stickers, which take no default from configuration. UnlockKeys visits
    /// its own IsDiscovered because the default there depends on the catalogue.
    /// </summary>
    private static void DiscoveryKeys(SaveKeyVisitor keys, string key, DiscoveryData entry)
    {
        keys.Flag(key + "IsDiscovered", ref entry.IsDiscovered);
        keys.Flag(key + "IsDisplayed", ref entry.IsDisplayed);
    }

    private static void QuestKeys(SaveKeyVisitor keys)
    {
        // The index is the number of the QuestId, so a new quest inserted between others would
        // shift the progress of those after it.
        for (int i = 0; i < Quests.Count; i++)
        {
            keys.Field($"Quest_{i}_Progress", ref Quests[i].Progress, 0);
            keys.Flag($"Quest_{i}_IsActived", ref Quests[i].IsActived);
            keys.Flag($"Quest_{i}_IsCompleted", ref Quests[i].IsCompleted);
        }
    }
}
