using System.Collections;

/// <summary>Panel with the game's logo, or with a picture instead.</summary>
public sealed class GameLogoPanel : UIPanel
{
    const float ChangeTime = 0.5f, LeaveTime = 1;

    [Bound] Image backgroundColorImage = null!;
    [Bound] Image gameLogoImage = null!;
    [Bound] RawImage backgroundImage = null!;

    public static GameLogoPanel Create() => UIUtil.CreatePanelUI<GameLogoPanel>("GELM/GameLogo/GameLogoPanel", CanvasManager.Layer.SceneUI);

    public void DeleteLogo() => AlphaTween.Begin(gameLogoImage.Object, 1, 0, ChangeTime);

    public void SetBackground(Texture texture)
    {
        backgroundImage.Texture = texture;
        backgroundImage.Get<AspectFitter>()!.Ratio = (float)texture.Width / texture.Height;
        backgroundImage.Object.Active = true;
        AlphaTween.Begin(backgroundImage.Object, 0, 1, ChangeTime);
        ColorTween.Begin(backgroundColorImage.Object, Color.White, Color.Black, ChangeTime);
    }

    /// <summary>
    /// Moves the logo in front of the black curtain until the title screen is visible. The title screen shows the same logo, so the screen
    /// is never completely black.
    /// </summary>
    public void AwaitTitle()
    {
        var canvas = CanvasManager.instance;
        canvas.UnregistPanel(CanvasManager.Layer.SceneUI, this);
        canvas.RegistPanel(CanvasManager.Layer.Fade, this);
        StartTask(Leave());
    }

    IEnumerator Leave()
    {
        yield return new Until(() => FadeView.instance.isFadeIn);
        this.GroupState.BlocksInput = false;
        AlphaTween.Begin(Object, 1, 0, LeaveTime);
        Object.Destroy(LeaveTime);
    }

    protected override void OnCreate() => backgroundImage.Object.Active = false;
}
