namespace Config;

public class NotifyConfig : ConfigBase
{
    public enum PushNoticeType { None, Friend, Guild, All }

    public bool enableRaidNotify, enableGuerrillaNotify, enableTowerAttackNotify;

    /// <summary>Whether the player is notified of all items that monsters drop, not only of rare ones.</summary>
    public bool rareAllDropNotify;
    public PushNoticeType userPushNotify;
    public bool powerChangeNotify;

    protected override void Fields(SettingRows rows)
    {
        rows.Flag(ref enableRaidNotify, "OptionControlUserRaidNotifyEnable", true);
        rows.Flag(ref enableGuerrillaNotify, "OptionControlGuerrillaQuestNotifyEnable", true);
        rows.Flag(ref enableTowerAttackNotify, "OptionControlSiegeNotifyEnable", true);
        rows.Flag(ref rareAllDropNotify, "OptionControlShowDropEnable", false);
        rows.Choice(ref userPushNotify, "OptionControlPushNotifyReceiveType", PushNoticeType.All);
        rows.Flag(ref powerChangeNotify, "OptionControlInspectionDispEnable", true);
    }
}
