/*
 * Forwards music and sound calls to the audio of the game that is loaded, and drops them while
 * there is none.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Static access to music and sound effects.
public sealed partial class GameManager
{
    public static void PlayMusic(Sound? clip, bool force) => Live?.audios.PlayMusic(clip, force);

    public static void EnableForceMusic() => Live?.audios.EnableForceMusic();

    public static void DisableForceMusic() => Live?.audios.DisableForceMusic();

    public static void PlayShotSound(Sound? clip) => Live?.audios.PlayShotSound(clip);
}
