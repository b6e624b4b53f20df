namespace Marigold.Game;

// How the item looks in each state. A special look, such as being lit or open, overrides the looks of all states while it is on.
public partial class Item
{
    public ItemImage images = new();
    public ItemOffset offsets = new();
    public ItemRotation rotations = new();
    public ItemScale scales = new();
    public ItemActivateObject activateObjects = new();
    public ItemLoopEffect loopEffects = new();
    public ItemLoopSound loopSounds = new();

    private SpecialLook? specialLook;

    /// <summary>The default picture, while a state or a special look replaces it; otherwise null.</summary>
    private string? defaultImage;

    /// <summary>Every picture that the item can show besides its default one.</summary>
    protected virtual IEnumerable<Texture2dString?> AllImages => images.All;

    protected override StateLooks? Looks => new StateLooks(images, offsets, rotations, scales, activateObjects, loopEffects, loopSounds);

    /// <summary>The picture of the special look, else of the state, else the default one.</summary>
    protected override string? CurrentImage => specialLook?.Image?.Name ?? CurrentOrIdle(images)?.Name ?? defaultImage;

    /// <summary>Switches a special look on or off. Call it with false during set-up to hide the objects of the look.</summary>
    protected void SetSpecialLook(SpecialLook look, bool isOn)
    {
        if (isOn)
        {
            specialLook = look;
            HideStateObjects();
            StopLoopEffects();
            StopSound();
            RefreshImage();
            look.Shown?.SetActive(true);
            SetLoop(look.LoopEffect, look.LoopSound, isOn: true);
            return;
        }
        look.Shown?.SetActive(false);
        StopEffect(look.LoopEffect, clear: false);
        if (specialLook is not null)
        {
            specialLook = null;
            StopSound();
            RefreshImage();
            RefreshActivateObjects();
            RefreshLoopEffects();
            RefreshLoopSound();
        }
    }

    /// <summary>Changes the default picture. While a state or a special look replaces it, the change isn't visible yet.</summary>
    internal void SetDefaultImage(string name)
    {
        if (defaultImage is null)
        {
            sprite.ShowPicture(name);
        }
        else
        {
            defaultImage = name;
        }
    }

    /// <summary>Remembers the default picture before another one replaces it, because taps may have changed it.</summary>
    public override void RefreshImage()
    {
        bool isDefault = specialLook?.Image is null && CurrentOrIdle(images) is null;
        if (!isDefault)
        {
            defaultImage ??= sprite.PictureName;
        }
        base.RefreshImage();
        if (isDefault)
        {
            defaultImage = null;
        }
    }

    public override void RefreshLoopEffects()
    {
        if (specialLook is null)
        {
            base.RefreshLoopEffects();
        }
    }

    public override void RefreshLoopSound()
    {
        if (specialLook is null)
        {
            base.RefreshLoopSound();
        }
    }

    protected override void RefreshActivateObjects()
    {
        if (specialLook is null)
        {
            base.RefreshActivateObjects();
        }
    }
}
