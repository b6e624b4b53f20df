/*
 * Counts the first money value up from where the save file left it, and prints a number only after
 * SaveAll returns, so the reader knows what was saved.
 */
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Saves in an endless loop until the process is killed.</summary>
internal static class SaveLoop
{
    public static void Play(string save)
    {
        GameData.Open(new Preferences(new SaveFile(save)));
        GameData.Load(readOnly: false);
        for (int turn = GameData.Player.Money[0] + 1; ; turn++)
        {
            GameData.Player.Money[0] = turn;
            GameData.IapProducts[^1].IsPurchased = turn % 2 == 0;
            GameData.SaveAll();
            Console.WriteLine($"saved {turn}");
        }
    }
}
