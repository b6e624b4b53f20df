/*
 * Changes a person's hair, skin and facial features. Each change replaces an unknown id with 0,
 * stores the result in styles, updates the sprites and, if asked, shows an effect. At setup the
 * starting ids take the same path without effects and are then kept as the defaults, to which the
 * reset methods return.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Body, hair and face. Ids that aren't in the catalogue for the person's age count as 0, the default.
public sealed partial class Human
{
    public void ChangeHairStyle(int id, bool playAnimate)
    {
        styles.hairstyleId = StyleOrDefault(StyleType.HairStyle, id);
        ShowLook(styles.Hair, HumanConfig.Style.GetHairStyle((int)AgeGroup, styles.hairstyleId));
        // ShowLook has just activated each hair layer that has a picture, so those under a hat
        // must be hidden again.
        RefreshHairTopVisibility();
        ShowStyle(points.head, playAnimate);
    }

    /// <summary>
    /// The colour goes to all hair layers, even inactive ones. ShowLook swaps only pictures, so the
    /// colour outlasts a change of hairstyle.
    /// </summary>
    public void ChangeHairColor(int id, int level, bool playAnimate)
    {
        styles.haircolorId = StyleOrDefault(StyleType.HairColor, id);
        var shades = HumanConfig.Style.GetHairColor((int)AgeGroup, styles.haircolorId)?.Colors ?? [];
        // Levels are indexes into the shades of this colour: with 4 shades, 3 is kept, while 4 and
        // -1 become 0.
        styles.haircolorLevel = level >= 0 && level < shades.Count ? level : 0;
        var color = shades.ElementAtOrDefault(styles.haircolorLevel);
        foreach (var (_, layer) in styles.Hair)
        {
            layer?.color = color;
        }
        ShowStyle(points.head, playAnimate);
    }

    public void ChangeSkinColor(int id, bool playAnimate)
    {
        styles.skincolorId = StyleOrDefault(StyleType.SkinColor, id);
        // Unlike a hair colour, a skin colour must exist for the resulting id, even when that is
        // 0.
        var color = HumanConfig.Style.GetSkinColor((int)AgeGroup, styles.skincolorId)!.Color;
        foreach (var layer in styles.Skin)
        {
            layer?.color = color;
        }
        ShowStyle(points.body, playAnimate);
    }

    public void ChangeBrow(int id, bool playAnimate) =>
        styles.browId = ChangeFace(StyleType.Brow, id, styles.browSprite, HumanConfig.Style.GetBrow, playAnimate);

    public void ChangeEye(int id, bool playAnimate) =>
        styles.eyeId = ChangeFace(StyleType.Eye, id, styles.eyeSprite, HumanConfig.Style.GetEye, playAnimate);

    public void ChangeNose(int id, bool playAnimate) =>
        styles.noseId = ChangeFace(StyleType.Nose, id, styles.noseSprite, HumanConfig.Style.GetNose, playAnimate);

    public void ChangeCheek(int id, bool playAnimate) =>
        styles.cheekId = ChangeFace(StyleType.Cheek, id, styles.cheekSprite, HumanConfig.Style.GetCheek, playAnimate);

    public void ChangeMustache(int id, bool playAnimate) =>
        styles.mustacheId = ChangeFace(StyleType.Mustache, id, styles.mustacheSprite, HumanConfig.Style.GetMustache, playAnimate);

    public void ChangeMouth(int id, bool playAnimate) =>
        styles.mouthId = ChangeFace(StyleType.Mouth, id, styles.mouthSprite, HumanConfig.Style.GetMouth, playAnimate);

    public void ResetHairStyle() => ChangeHairStyle(styles.DefaultHairstyleId, true);

    public void ResetCheek() => ChangeCheek(styles.DefaultCheekId, true);

    public void ResetMouth() => ChangeMouth(styles.DefaultMouthId, true);

    private void SetUpStarterStyle()
    {
        if (styles.randomStyleOnInit)
        {
            ChooseRandomStyle();
        }
        ApplyStyleIds();
        // Comes after applying, which has replaced invalid ids, so that a reset returns to the
        // look actually shown.
        styles.KeepAsDefault();
    }

    /// <summary>
    /// Passes the stored ids through the public methods, which validate them and write them back.
    /// </summary>
    private void ApplyStyleIds()
    {
        ChangeHairStyle(styles.hairstyleId, false);
        ChangeHairColor(styles.haircolorId, styles.haircolorLevel, false);
        ChangeSkinColor(styles.skincolorId, false);
        ChangeBrow(styles.browId, false);
        ChangeEye(styles.eyeId, false);
        ChangeNose(styles.noseId, false);
        ChangeCheek(styles.cheekId, false);
        ChangeMustache(styles.mustacheId, false);
        ChangeMouth(styles.mouthId, false);
    }

    /// <summary>Picks random looks. Half of the men have a mustache.</summary>
    private void ChooseRandomStyle()
    {
        styles.haircolorId = RandomId(StyleType.HairColor);
        styles.hairstyleId = RandomId(StyleType.HairStyle);
        // Needs the hair colour chosen above, because the number of shades depends on it.
        styles.haircolorLevel = Stage.Random.Range(0, HumanConfig.Style.GetHairColor((int)AgeGroup, styles.haircolorId)!.Colors.Count);
        styles.skincolorId = RandomId(StyleType.SkinColor);
        styles.browId = RandomId(StyleType.Brow);
        styles.eyeId = RandomId(StyleType.Eye);
        styles.noseId = RandomId(StyleType.Nose);
        styles.cheekId = RandomId(StyleType.Cheek);
        bool canHaveMustache = data is { Gender: Gender.Male, AgeGroup: AgeGroup.Adult };
        styles.mustacheId = canHaveMustache && Stage.Random.Happens(50) ? RandomId(StyleType.Mustache) : 0;
        styles.mouthId = RandomId(StyleType.Mouth);
    }

    private int RandomId(StyleType kind) => Stage.Random.Range(0, HumanConfig.Style.GetStyleCount((int)AgeGroup, (int)kind));

    /// <summary>
    /// With 5 styles, ids 0 to 4 are kept, and 5 or -1 gives 0.
    /// </summary>
    private int StyleOrDefault(StyleType kind, int id) =>
        id >= 0 && id < HumanConfig.Style.GetStyleCount((int)AgeGroup, (int)kind) ? id : 0;

    /// <summary>
    /// Returns the id for the caller to store, so the effect starts while styles still holds the
    /// old one. The catalogue must have an entry for the valid id, but a picture that isn't found
    /// just leaves the layer empty.
    /// </summary>
    private int ChangeFace(StyleType kind, int id, Sprite? layer, Func<int, int, FacePartConfig?> find, bool playAnimate)
    {
        int validId = StyleOrDefault(kind, id);
        layer?.picture = PictureOf(find((int)AgeGroup, validId)!.CenterPartImage);
        ShowStyle(points.face, playAnimate);
        return validId;
    }

    /// <summary>
    /// ShowChange also makes the person happy, so silent changes skip that too.
    /// </summary>
    private void ShowStyle(SceneObject? point, bool playAnimate)
    {
        if (playAnimate)
        {
            ShowChange(Shot.ChangeStyle, point);
        }
    }
}
