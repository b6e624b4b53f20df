using Marigold.Endurance;

switch (args)
{
    case ["play", var hours, var seed]:
        return Hours.Play(int.Parse(hours), int.Parse(seed));
    case ["rude", var area, var hours, var seed]:
        return RudeHands.Play(area, int.Parse(hours), int.Parse(seed));
    case ["kill", var times, var seed]:
        return Killing.Try(int.Parse(times), int.Parse(seed));
    case ["live", var save, var seed]:
        Killing.Live(save, int.Parse(seed));
        return 0;
    default:
        Console.WriteLine("""
            Plays the whole game without a window, as a rude child, as fast as the processor can. Each seed plays another game.

            play HOURS SEED    tells whatever goes wrong, and how much memory is in use after each hour
            rude AREA HOURS SEED    stays in one room, fumbles, drums and goes away, and tells what is stuck or deaf then
            kill TIMES SEED    kills a playing game again and again, and looks whether anything is lost that was won
            """);
        return 1;
}
