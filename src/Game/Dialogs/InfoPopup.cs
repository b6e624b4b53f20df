/*
 * Writes the application version and the data version into one text on awake; "n1" gives the data
 * version one decimal, such as 3.0.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows the version of the game.</summary>
public sealed class InfoPopup : Popup
{
    [Required] public Text versionText = null!;

    protected override void OnObjectAwake()
    {
        string data = GameData.GetDataVersion().ToString("n1", CultureInfo.InvariantCulture);
        versionText.text = $"Game version : {Application.Version}  |  Data version : {data}";
    }
}
