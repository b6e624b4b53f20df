namespace Marigold.Game;

// How it looks in each state, and while it is on. What it shows then takes the place of what its state shows, through all states.
public partial class Item
{
    public ItemImage images = new();
    public ItemOffset offsets = new();
    public ItemRotation rotations = new();
    public ItemScale scales = new();
    public ItemActivateObject activateObjects = new();
    public ItemLoopEffect loopEffects = new();
    public ItemLoopSound loopSounds = new();
    protected override StateLooks? Looks => new StateLooks(images, offsets, rotations, scales, activateObjects, loopEffects, loopSounds);

    private SpecialLook? special;

    /// <summary>The picture that it had before it showed another one.</summary>
    private string? usualImage;

    /// <summary>Special, or that of its state; else the usual one again.</summary>
    protected override string? CurrentImage => special?.Image?.Name ?? Drawn(images)?.Name ?? usualImage;

    /// <summary>Switches a special look on or off. To be called with false at the set-up: then what belongs to it is hidden.</summary>
    protected void SetSpecialLook(SpecialLook look, bool isOn)
    {
        if (isOn)
        {
            special = look;
            HideStateObjects();
            StopLoopEffects();
            StopSound();
            RefreshImage();
            look.Shown?.SetActive(true);
            PlayEffect(look.LoopEffect, loop: true);
            PlaySound(look.LoopSound, loop: true);
            return;
        }
        look.Shown?.SetActive(false);
        StopEffect(look.LoopEffect, clear: false);
        if (special is not null)
        {
            special = null;
            StopSound();
            RefreshImage();
            RefreshActivateObjects();
            RefreshLoopEffects();
            RefreshLoopSound();
        }
    }

    /// <summary>A state without a picture of its own shows the usual one, which taps may change.</summary>
    public override void RefreshImage()
    {
        bool isUsual = special?.Image is null && Drawn(images) is null;
        if (!isUsual)
        {
            usualImage ??= sprite.PictureName;
        }
        base.RefreshImage();
        if (isUsual)
        {
            usualImage = null;
        }
    }

    public override void RefreshLoopEffects()
    {
        if (special is null)
        {
            base.RefreshLoopEffects();
        }
    }

    public override void RefreshLoopSound()
    {
        if (special is null)
        {
            base.RefreshLoopSound();
        }
    }

    protected override void RefreshActivateObjects()
    {
        if (special is null)
        {
            base.RefreshActivateObjects();
        }
    }
}
