namespace Marigold.Game;

/// <summary>The nine areas of the palace, from the front court up to the sky.</summary>
public enum AreaId
{
    FrontPalace,
    RoyalHall,
    PuzzleHall,
    DuchessBedroom,
    Bathroom,
    Kitchen,
    Garden,
    TopDeck,
    SkyLand,
}
