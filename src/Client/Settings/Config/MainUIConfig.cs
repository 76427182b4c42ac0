namespace Config;

public class MainUIConfig : ConfigBase
{
    public enum PadScaleType { Normal, Small }
    public enum PadOffsetType { None, Small, Medium, Large }
    public enum MiniMapScale { None, Normal, Large }
    public enum MiniMapAlpha { None, Low, High }
    public enum ChatLogAlphaType { None, Alpha20, Alpha40, Alpha60, Alpha80, Alpha100 }
    public enum ChatLogCharaSizeType { None, Small, Medium, Large }

    /// <summary>
    /// Possible scales of the control pad, and its possible distances from the edge of the screen as fractions of the canvas width.
    /// </summary>
    public static readonly float[] padScaleTable = [1, 0.8f], padOffsetTable = [0, 0.015f, 0.03f, 0.045f];

    public PadScaleType padScaleType;
    public PadOffsetType padRightOffset, padLeftOffset;
    public MiniMapScale minimapScale;
    public MiniMapAlpha minimapAlpha;
    public bool minimapDisable;
    public ChatLogAlphaType chatLogAlphaType;
    public ChatLogCharaSizeType chatLogCharaSizeType;
    public bool isLogClickEnable, isTimeStamp, isChatCheck, questProgressPanelEnable, missionPanelEnable;

    /// <summary>Raised when the player has saved the settings.</summary>
    public GameEvent<MainUIConfig> onUpdate { get; } = new();

    protected override void Fields(SettingRows rows)
    {
        rows.Choice(ref padScaleType, "OptionControlPadSizeType", PadScaleType.Normal);
        rows.Choice(ref padRightOffset, "OptionControlPadRightOffset", PadOffsetType.None);
        rows.Choice(ref padLeftOffset, "OptionControlPadLeftOffset", PadOffsetType.None);
        rows.Choice(ref minimapScale, "OptionMiniMapScale", MiniMapScale.Normal);
        rows.Choice(ref minimapAlpha, "OptionMiniMapDispAlpha", MiniMapAlpha.Low);
        rows.Flag(ref minimapDisable, "OptionMiniMapIsDisp", false);
        rows.Choice(ref chatLogAlphaType, "OptionChatAlpha", ChatLogAlphaType.Alpha60);
        rows.Choice(ref chatLogCharaSizeType, "OptionChatLogCharaSize", ChatLogCharaSizeType.Medium);
        // Chat lines can be clicked by default only without a touch screen, because fingers would hit them by accident.
        rows.Flag(ref isLogClickEnable, "OptionChatLogType", !Input.TouchSupported);
        rows.Flag(ref isTimeStamp, "OptionChatLogTimeStamp", true);
        rows.Flag(ref isChatCheck, "OptionChatChatCheck", false);
        rows.Flag(ref questProgressPanelEnable, "OptionControlQuestInfoDispEnbale", true);
        rows.Flag(ref missionPanelEnable, "OptionControlMissionDispEnbale", true);
    }
}
