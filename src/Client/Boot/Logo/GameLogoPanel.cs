/// <summary>The logo, or a picture in its place.</summary>
public sealed class GameLogoPanel : UIPanel
{
    const float ChangeTime = 0.5f;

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

    protected override void OnCreate() => backgroundImage.Object.Active = false;
}
