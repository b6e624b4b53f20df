/*
 * Matches the whole argument array, so the first word and the number of arguments together select
 * the run. A run that counts faults returns them as the exit code, at most 1. Hours, times and
 * seeds go through int.Parse, so a malformed number ends in an exception, not in the usage text.
 */
using Marigold.Endurance;

switch (args)
{
    case ["play", var hours, var seed]:
        return LongRun.Play(int.Parse(hours), int.Parse(seed));
    case ["rude", var area, var hours, var seed]:
        return RoughPlay.Play(area, int.Parse(hours), int.Parse(seed));
    case ["kill", var times, var seed]:
        return KillTest.Try(int.Parse(times), int.Parse(seed));
    case ["live", var save, var seed]:
        KillTest.Live(save, int.Parse(seed));
        return 0;
    default:
        Console.WriteLine("""
            Plays the game with random touches, without a window and as fast as possible. Each seed gives a different game.

            play HOURS SEED         plays the whole game; prints errors, and the memory in use after each hour
            rude AREA HOURS SEED    plays in one area and often interrupts the game; prints what gets stuck or stops responding
            kill TIMES SEED         kills the game again and again while it plays; prints what was won but not saved
            """);
        return 1;
}
