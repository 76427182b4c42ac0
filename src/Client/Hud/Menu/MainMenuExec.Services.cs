using System.Runtime.CompilerServices;
using static MainMenuExec.UIManagerKind;

// The entries that lead to services of the game itself. A feature adds its own beside its window.
public static partial class MainMenuExec
{
    [ModuleInitializer]
    internal static void Register()
    {
        AddEntry(LOG_OUT, () =>
        {
            UIManager.MainUIVisible = false;
            return CommonApi.CreateLogoutDialog(isLeaving => UIManager.MainUIVisible |= !isLeaving);
        });
        AddEntry(INFORMATION, () =>
        {
            global::CommonUtil.ShowInfomation();
            return null;
        });
    }

    const int LastOpenField = 29999;

    /// <summary>Whether the character may open an entry where and as it is now.</summary>
    public static bool GetEnable(UIManagerKind menuKind) => menuKind switch
    {
        STATUS or PROFILE => !HasForeignLook && !HasFixedBar && !HasFixedRules,
        SKILL or EMOTION or CHAT_LOG or BORNUS or WEB_SHOP or CASE_SELECT => !IsFixed && !HasFixedRules,
        EQUIP or AVATAR or ITEM_BAG => !IsFixed && !HasFixedRules && !IsLeagueMatching,
        CHANNEL => CanChangeChannel(),
        _ => true,
    };

    static PlayerController? Player => PlayerController.inst;

    // A character on a monster's back still has a status of its own.
    static bool HasForeignLook => Player is { fixedAvatarType: not (FieldPlayerController.FixedAvatarType.None or FieldPlayerController.FixedAvatarType.Mount_Monster) };

    static bool HasFixedBar => ShortCutManager.m_inst is { isFixed: true };

    static bool IsFixed => Player is { isFixedAvatar: true } or { isMountAction: true } || HasFixedBar;

    static bool HasFixedRules => SceneManager.inst.isFixedShortcutField || PvController.isFixedAvatarRules || PvController.isFixedShortcutRules;

    static bool IsLeagueMatching => PvController.isLeagueMode && SceneManager.serverTimeManager.Exists()
        && SceneManager.serverTimeManager.EmulationTime >= LeagueUtil.GetLeagueMatchingV2Date();

    static bool CanChangeChannel()
    {
        var fieldNo = NetManager.inst.channelFieldNo;
        if (fieldNo > LastOpenField || TowerAttackController.CheckSiegeField(fieldNo) || TowerAttackController.CheckAfterSiegeField(fieldNo))
            return false;
        return SceneManager.inst.currentField is not { } field || field.field_rule == FieldVsRule.PvM && !field.add_attr.Contains("no_relogin");
    }

    /// <summary>The entries of the main menu.</summary>
    public enum UIManagerKind
    {
        STATUS,
        PROFILE,
        SKILL,
        EMOTION,
        CHAT_LOG,
        EQUIP,
        AVATAR,
        ITEM_BAG,
        BORNUS,
        FRIEND,
        BLACK_LIST,
        MAIL,
        PARTY,
        GUILD,
        CONFIG,
        CHANNEL,
        HELP_BOOK,
        APPLY,
        ACHIEVE,
        QUEST,
        LOG_OUT,
        MYPAGE,
        WEB_SHOP,
        SHOP_MAIL_BOX,
        STATUS_EFFECT,
        MANAGEMENT_MAIL,
        INFORMATION,
        COLLECT_BOOK,
        PET_COLLECTS,
        MONSTER_COLLECTS,
        CASE_SELECT,
        RANKING,
        RANKING2,
        All,
    }
}
