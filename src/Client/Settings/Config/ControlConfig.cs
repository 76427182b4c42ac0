namespace Config;

public class ControlConfig : ConfigBase
{
    public const int CameraSensitivityMax = 200;

    public enum BattleStyleType { Support, Free }
    public enum CameraControlType { Type1, Type2, Type3 }
    public enum CameraShakeType { None, Small, Middle, High }

    public BattleStyleType battleStyle;
    public int cameraSensitivity;
    public CameraControlType cameraControlType;
    public CameraShakeType cameraShakeType;

    /// <summary>Number of pages that the player uses on the shortcut bar, for skills and for gestures.</summary>
    public int skillShortcutPage, emotionShortcutPage;
    public int shortcutSlotNum;

    protected override void Fields(SettingRows rows)
    {
        var constants = GlobalResources.instance.constData;
        rows.Choice(ref battleStyle, "OptionControlStyle", BattleStyleType.Support);
        rows.Whole(ref cameraSensitivity, "OptionControlCamRotateSpd", CameraSensitivityMax);
        rows.Choice(ref cameraControlType, "OptionControlCameraType", CameraControlType.Type1);
        rows.Choice(ref cameraShakeType, "OptionGraphicScreenShake", CameraShakeType.Small);
        var pages = constants.shortcutPageMax;
        var slots = constants.shortcutSlotMax;
        rows.Whole(ref skillShortcutPage, "OptionControlShortcutPage", pages, least: 1);
        rows.Whole(ref emotionShortcutPage, "OptionControlEmotionShortcutPage", pages, least: 1);
        rows.Whole(ref shortcutSlotNum, "OptionControlShortcutSlotNum", slots, least: slots);
    }
}
