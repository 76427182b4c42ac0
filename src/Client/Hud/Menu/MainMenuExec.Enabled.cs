using static MainMenuExec.UIManagerKind;

// Checks which menu entries can be opened, depending on the character's state and the map.
public static partial class MainMenuExec
{
    static PlayerController? Player => PlayerController.inst;

    // Whether a drink has changed the character's appearance. The character keeps its own stats, but the player cannot change its clothes.
    static bool IsDisguised => Player is { fixedAvatarType: FieldPlayerController.FixedAvatarType.Transform_Player };

    // Whether the character is transformed and has different stats. Riding on a monster does not count, because the character then keeps
    // its own stats.
    static bool HasForeignLook => Player is { isFixedAvatar: true, fixedAvatarType: not FieldPlayerController.FixedAvatarType.Mount_Monster } && !IsDisguised;

    static bool HasFixedBar => ShortCutManager.m_inst is { isFixed: true };

    static bool IsFixed => Player is { isFixedAvatar: true } && !IsDisguised || Player is { isMountAction: true } || HasFixedBar;

    static bool HasFixedRules => SceneManager.inst.isFixedShortcutField || PvController.isFixedAvatarRules || PvController.isFixedShortcutRules;

    static bool IsLeagueMatching => PvController.isLeagueMode && SceneManager.serverTimeManager.Exists()
        && SceneManager.serverTimeManager.EmulationTime >= LeagueUtil.GetLeagueMatchingV2Date();

    /// <summary>Whether the character can open a menu entry now.</summary>
    public static bool GetEnable(UIManagerKind menuKind) => menuKind switch
    {
        STATUS or PROFILE => !HasForeignLook && !HasFixedBar && !HasFixedRules,
        SKILL or EMOTION or CHAT_LOG or BORNUS or WEB_SHOP or CASE_SELECT => !IsFixed && !HasFixedRules,
        EQUIP or AVATAR => !IsFixed && !IsDisguised && !HasFixedRules && !IsLeagueMatching,
        ITEM_BAG => !IsFixed && !HasFixedRules && !IsLeagueMatching,
        CHANNEL => CanChangeChannel(),
        _ => true,
    };

    static bool CanChangeChannel()
    {
        var fieldNo = NetManager.inst.channelFieldNo;
        if (fieldNo >= FieldElement.FirstPrivateNo || TowerAttackController.CheckSiegeField(fieldNo) || TowerAttackController.CheckAfterSiegeField(fieldNo))
            return false;
        return SceneManager.inst.currentField is not { } field || field.field_rule == FieldVsRule.PvM && !field.add_attr.Contains("no_relogin");
    }
}
