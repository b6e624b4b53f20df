namespace Marigold.Game;

/// <summary>
/// Shows somebody or something from the dock that isn't the player's yet, and how to win it. The box that opens it clears the event,
/// joins it, fills the dialog and shows it.
/// </summary>
public abstract class OfferDialog : ResultDialog
{
    /// <summary>Fills the dialog; what can't be won leaves it empty.</summary>
    public abstract void Init(CatalogueTarget target);
}
