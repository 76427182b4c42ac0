/*
 * Shows, hides and scales the parts of this layout by going through two bound lists of objects.
 * The base class calls ShowParts from active, ShowChatMenu from chatActive and ScaleParts from
 * UpdateSetting.
 */
namespace GELM;

/// <summary>Main screen for mouse, keyboard and pad.</summary>
public sealed class MainUI_Windows : MainUIAbstract
{
    public const string Path = "GELM/MainUI/MainUI_Windows";

    [Bound] SceneObject[] _activeSwitchObjects = [];
    [Bound] SceneObject[] _scaleApplyObjects = [];

    public static MainUI_Windows Create() => UIUtil.CreatePanelUI<MainUI_Windows>(Path, CanvasManager.Layer.MainUI);

    protected override void ShowParts(bool isShown)
    {
        foreach (var part in _activeSwitchObjects)
            part.Active = isShown;
    }

    /// <summary>
    /// Needs the menu category of this layout; the cast throws for another type.
    /// </summary>
    protected override void ShowChatMenu(bool isShown) => ((MainMenuCategory_Windows)category).SetChatVisible(isShown);

    protected override void ScaleParts(MainUIConfig setting)
    {
        foreach (var part in _scaleApplyObjects)
            part.Transform.LocalScale = new(MainUIConfig.padScaleTable[(int)setting.padScaleType]);
    }
}
