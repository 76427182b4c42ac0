public static partial class GameConstants
{
    public const string ICON_FRAME_NORMAL_SKILL = "waku";
    public const string ICON_FRAME_AWAKEN_SKILL = "awake_skill_waku";
    public const string ICON_FRAME_EMOTION = "waku";
    public const string ICON_FRAME_ITEM = "waku";
    public const string ICON_FRAME_AVATAR = "waku_blue";

    /// <summary>Frames around the icons of skills, one for each element. The first frame is for skills without an element.</summary>
    public static readonly string[] ICON_FRAME_ELEMENTS =
        ["waku", "skill_waku_Fire", "skill_waku_Water", "skill_waku_Wind", "skill_waku_Ground", "skill_waku_Light", "skill_waku_Dark"];

    /// <summary>Icons of monsters by race; the first icon is for monsters without a race.</summary>
    public static readonly string[] RaceIconPaths =
        ["", "tribe_type1", "tribe_type2", "tribe_type3", "tribe_type4", "tribe_type5", "tribe_type6", "tribe_type7", "tribe_type8"];

    public const string kStunIconName = "StunIcon";
    public const string kPetrifyIconName = "stone";
    public const string kPoisonIconName = "PoisonIcon";
    public const string kStopIconName = "moveban";
    public const string kSleepIconName = "SleepIcon";
    public const string kShockIconName = "palsy";
    public const string kSickIconName = "VirusIcon";
    public const string kBlindIconName = "blind";
    public const string kResistanceIconName = "resist";
    public const string kFlashIconName = "flash";
    public const string kSealedSkillIconName = "seal";
    public const string kDetainIconName = "restraint";
    public const string kBreakWeaponIconName = "break_wep";
    public const string kConfuseIconName = "confusion";
    public const string kBreakArmorIconName = "break_armor";
    public const string kFearIconName = "fear";
    public const string kAntiHealIconName = "antiheal";
    public const string kCurseIconName = "curse";
    public const string kFrostbiteIconName = "FrostbiteIcon";
    public const string kSealedDashIconName = "seal";
    public const string kBleedIconName = "blood";
    public const string kRegeneIconName = "Regene";
    public const string kSilenceIconName = "silent_02";
    public const string kGutsIconName = "";
    public const string kBlowIconName = "Blow_away";
    public const string kSpeedDownIconName = "down_run";
    public const string kAtkSpdDownIconName = "DeBuffIcon";
    public const string kCastDownIconName = "down_chant";
}
