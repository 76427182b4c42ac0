namespace GELM;

public partial class MainUIAbstract
{
    const float AlphaStep = 0.2f;

    public void UpdateSetting(MainUIConfig setting)
    {
        ScaleParts(setting);
        UpdateMinimap(setting);
        progressPanel.UpdateDisp();
        foreach (var background in _chatAlphaGraphics)
            background.Alpha = (int)setting.chatLogAlphaType * AlphaStep;
        chatLog.SetCharacterSize(setting.chatLogCharaSizeType switch
        {
            MainUIConfig.ChatLogCharaSizeType.Small => 26,
            MainUIConfig.ChatLogCharaSizeType.Large => 40,
            _ => 28,
        });
        _chatFilter.ReloadButtonState();
        _chatMenuPanel.ReloadButtonState();
    }

    public void UpdateControlScale(MainUIConfig.PadScaleType type)
    {
        var scale = new Vector3(MainUIConfig.padScaleTable[(int)type]);
        _controlPad.touchStick.Transform.LocalScale = scale;
        _controlPad.skillRoot.Transform.LocalScale = scale;
    }

    protected abstract void ScaleParts(MainUIConfig setting);

    // Applies the player's settings to the minimap. In some areas of the game, the minimap cannot be enlarged.
    void UpdateMinimap(MainUIConfig setting)
    {
        ShowSmallMap();
        minimap.SetAlpha(setting.minimapAlpha);
        minimap.SetScale(setting.minimapScale);
        minimap.enableLargeMap = SceneManager.inst.currentField is { is_hide_minimap: false, ignore_expand_minimap: false };
    }

    // Shows the minimap unless the player has switched it off. The large map can be opened in either case.
    void ShowSmallMap() =>
        minimap.Object.Active = !SceneManager.inst.mainUIConfig.minimapDisable && SceneManager.inst.currentField is { is_hide_minimap: false };
}
