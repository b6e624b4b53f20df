using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Starts the game behind the closed curtain: reads the save, checks the network, and loads the game's scene.</summary>
public sealed class AppManager : PlayObject
{
    private const float StartDelay = 1;
    private const float SceneDelay = 0.1f;
    private const string GameScene = "Game";

    [Required] public Popup black = null!;
    [Required] public Popup offline = null!;
    [Required] public Popup load = null!;

    protected override int ObjectLayer => GameLayers.Ui;
    protected override SceneObject? EffectParent => null;

    protected override void OnObjectAwake()
    {
        black.SetActivate(false);
        offline.SetActivate(false);
        load.SetActivate(false);
        Stage.Scenes.ReadAhead(GameScene);
        GameTemplates.ReadAhead();
        Stage.Tweens.Delay(StartDelay, DelayedCall, LoadDataAndCheckOnline);
    }

    protected override void OnObjectDestroy() => Reachability.OnComplete.Remove(OnOnlineCheckComplete);

    private void LoadDataAndCheckOnline()
    {
        GameData.Load(readOnly: false);
        Reachability.OnComplete.Add(OnOnlineCheckComplete);
        Reachability.Check();
    }

    /// <summary>Without a network, the game starts only if it has been bought. Otherwise it waits for a later check to succeed.</summary>
    private void OnOnlineCheckComplete(bool isConnected)
    {
        bool mayPlay = isConnected || GameData.Player.UnlockGame;
        offline.SetActivate(!mayPlay);
        if (!mayPlay)
        {
            Log.Info("No Internet Connection !!");
            return;
        }
        Reachability.OnComplete.Remove(OnOnlineCheckComplete);
        Stage.Tweens.Delay(SceneDelay, DelayedCall, LoadGameScene);
    }

    private void LoadGameScene()
    {
        Stage.Scenes.Load(GameScene);
        load.SetActivate(true);
    }
}
