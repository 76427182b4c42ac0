/*
 * Decides whether a character's panel may be visible at all, and whether it contains the bar, the
 * name or both. The root reads dispEnable in each frame to place the panel or make it vanish.
 * CheckDisplay stores its result in displayLifebar and displayNameLabel, so it has to run before
 * these are passed to the lifebar.
 */
using static Config.UIConfig;

namespace OverheadPanel;

// Whose name and hit points are shown. In a crowd only those count that mean something to the player.
public partial class OverheadPanelFPC
{
    public override bool dispEnable => IsSeen && (!controller.IsMob || controller.isInHpBarViewDist || controller.isInBarShowTime);

    public override bool lerpPosition => controller.IsOwnPC;

    bool IsSeen => controller is { isRendering: true, isDead: false, isHiding: false } and not PlayerController { is_camera_man: true }
        && SceneManager.inst.currentField is { disp_bar_info: true };

    /// <summary>
    /// One of the four alternatives is enough, since &amp;&amp; binds more tightly than ||.
    /// </summary>
    bool displayLifebarOPC => controller.eventstaff_type > 0 && NetManager.inst.mapSpcState.show_staff_hitpoint
        || controller.isPartyMember
        || controller.teamType == PlayerController.inst.teamType && GameSystem.inst.dungeonController is { enableNameColorChange: true }
        || SceneManager.inst.roomDetailInfo is { } room
            && (room.roomMode == PvpRoomMode.League || room.rule == FieldVsRule.Deathmatch || room.rule.IsRankingRule());

    /// <summary>
    /// The switch applies only to the setting, so characters with a positive eventstaff_type are
    /// named whatever the player chose.
    /// </summary>
    bool displayNameOPC => controller.eventstaff_type > 0 || SceneManager.inst.uiConfig.dispOpcName switch
    {
        NameDispType.All => true,
        NameDispType.Party => controller.isPartyMember,
        _ => false,
    };

    void CheckDisplay() => (displayLifebar, displayNameLabel) = controller switch
    {
        { IsOwnPC: true } => (SceneManager.inst.uiConfig.dispOwnHpBar, SceneManager.inst.uiConfig.dispOwnHpBar),
        { IsMob: true } => (true, true),
        _ => (displayLifebarOPC, displayNameOPC),
    };
}
