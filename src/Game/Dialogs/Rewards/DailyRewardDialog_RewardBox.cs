/*
 * Displays one reward in the row of DailyRewardDialog. The dialog copies it from a prefab, calls
 * InitBox once and afterwards just sets State, which switches the background, the day label and
 * the text colour. InitBox has to come first, since the label is made from the index it stores.
 */
using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One of the daily rewards.</summary>
public sealed class DailyRewardDialog_RewardBox : Component
{
    [Required] public Sprite rewardImage = null!;
    [Required] public Sprite currencyIcon = null!;
    [Required] public Text dayText = null!;
    [Required] public Text rewardText = null!;
    [Required] public SceneObject claimEnableBg = null!;
    [Required] public SceneObject claimDisableBg = null!;
    [Required] public SceneObject claimCompleteBg = null!;

    /// <summary>Where the effect plays when the reward is collected.</summary>
    [Required] public SceneObject rewardEffectPoint = null!;
    /// <summary>
    /// The dialog reads X from the prefab to space the row. Changing it doesn't resize the box
    /// itself.
    /// </summary>
    public Vector2 boxSize = new(150, 150);
    public Color claimEnableTextColor = Color.White;
    public Color claimDisableTextColor = Color.White;
    public Color claimCompleteTextColor = Color.White;

    private int day;

    /// <summary>Enabled for today's reward, disabled for later ones, complete for collected ones.</summary>
    public ButtonState State
    {
        set
        {
            // At most one background is on; Hidden matches none of them and switches all three
            // off.
            claimEnableBg.SetActive(value == ButtonState.Enable);
            claimDisableBg.SetActive(value == ButtonState.Disable);
            claimCompleteBg.SetActive(value == ButtonState.Complete);
            // The index starts at 0 and the label at 1, so index 2 reads "Day 3". The box that can
            // be claimed has no label.
            dayText.text = value == ButtonState.Enable ? "" : string.Create(CultureInfo.InvariantCulture, $"Day {day + 1}");
            rewardText.color = value switch
            {
                ButtonState.Enable => claimEnableTextColor,
                ButtonState.Complete => claimCompleteTextColor,
                _ => claimDisableTextColor,
            };
        }
    }

    public void InitBox(int day, RewardConfig reward)
    {
        this.day = day;
        rewardImage.picture = reward.Image.Picture;
        currencyIcon.picture = GameConfig.Currency.Icons[(int)reward.CurrencyType].Picture;
        rewardText.text = reward.Value.ToString(CultureInfo.InvariantCulture);
    }
}
