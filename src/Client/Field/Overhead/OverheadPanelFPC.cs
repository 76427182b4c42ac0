using static Config.UIConfig;
using static OverheadPanel.OverheadIconCtrl;

namespace OverheadPanel;

/// <summary>Name, icons and hit point bar above a character.</summary>
public sealed class OverheadPanelFPC : OverheadPanelAbstract
{
    /// <summary>
    /// Distance in metres between the player and a boss within which the boss's hit point bar is shown at the upper edge of the screen. The
    /// halls of bosses are no larger.
    /// </summary>
    const float Hall = 18;

    [Bound] GroupState _labels = null!, _titles = null!;
    [Bound] SceneObject _nameLine = null!;

    FieldPlayerController controller = null!;
    bool displayLifebar, displayNameLabel, isFought;

    [field: Bound] public OverheadLifebar lifebar { get; } = null!;
    [field: Bound] public OverheadIconCtrl iconCtrl { get; } = null!;

    protected override Weight FindWeight() => controller.IsOwnPC ? Weight.Own
        : isFought ? Weight.Met
        : controller.isPartyMember || isHeadline || PlayerController.inst.foes.IsAttacker(controller) ? Weight.Close : Weight.Usual;

    // Name tags of strangers may move up only a little to make room for the guild name, because they would pile up.
    public override float MostRise(Detail detail) => weight == Weight.Usual && detail == Detail.All ? 12 : base.MostRise(detail);

    // In a fight there is only room for the names of characters that take part. The player's own name is hidden as well.
    bool isNamed => displayNameLabel && !((controller.IsOwnPC || controller.IsMob && weight == Weight.Usual) && PlayerController.inst.TargetCameraWork.target.Exists());

    public override Rectangle RoomFor(Detail detail)
    {
        var gauge = displayLifebar ? lifebar.gaugeSize : default;
        if (detail >= Detail.Mark || !isNamed)
            return new(-gauge.X / 2, 0, gauge.X, gauge.Y);
        var labels = _labels.Object.Rect;
        var foot = displayLifebar ? 0 : labels.OffsetMin.Y;
        var width = LayoutWish.Of(labels, 0).Preferred;
        var height = LayoutWish.Of(labels, 1).Preferred;
        if (detail == Detail.Name)
        {
            var titles = _titles.Object.Rect;
            height -= LayoutWish.Of(titles, 1).Preferred;
            width = LayoutWish.Of(_nameLine.Rect, 0).Preferred;
        }
        width = Math.Max(width, gauge.X);
        return new(-width / 2, foot, width, labels.OffsetMin.Y + height - foot);
    }

    /// <summary>Whether a point of the screen lies on the character's name.</summary>
    public bool IsReadAt(Vector2 screenPosition) => Object.ActiveInHierarchy && isNamed && detail <= Detail.Name
        && Covers(_nameLine.Rect, LayoutWish.Of(_nameLine.Rect, 0).Preferred, screenPosition);

    protected override void Fade(float step, bool isBehindButton)
    {
        Fade(_titles, detail == Detail.All, step);
        Fade(_labels, isNamed && detail <= Detail.Name, step);
        Fade(lifebar.gauge, detail != Detail.Nothing, step);
        Fade(this.GroupState, !isBehindButton, step);
    }

    // Keeps the panels of bosses on the screen, because bosses are so tall that their heads are often above its upper edge.
    public override bool staysInSight => controller.monster is { hp_bar_type: > 0 };

    public override bool isHeadline => controller.monster is { isRuler: true } && Vector3.Distance(position3D, PlayerController.inst.Transform.Position) < Hall;

    public override bool existOwner => controller.Exists();
    public override Vector3 position3D => controller.headPosition;

    public static OverheadPanelFPC Create(FieldPlayerController owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelFPC>(owner.monster?.hp_bar_type switch
        {
            1 => "GELM/OverheadPanel/OverheadPanelFPC_Large",
            MonsterElement.TwoLayers => "GELM/OverheadPanel/OverheadPanelFPC_Multi",
            _ => "GELM/OverheadPanel/OverheadPanelFPC",
        }, parent);
        panel.Object.Name = owner.Object.Name;
        panel.controller = owner;
        return panel;
    }

    // Removes the character's reference to this panel, because the player's own character continues to exist when the map and its panels
    // are removed.
    protected override void OnDestroy()
    {
        if (controller?.overheadPanel == this)
            controller.overheadPanel = null;
    }

    public void InitAll()
    {
        lifebar.parentCtrl = controller;
        InitLifebar();
        InitIcon();
    }

    public void InitLifebar()
    {
        CheckDisplay();
        lifebar.InitDisplay(displayLifebar, displayNameLabel);
    }

    public void InitIcon()
    {
        if (controller.IsMob)
        {
            iconCtrl.AddElementIcon(controller, isForceUpdate: false);
            iconCtrl.AddTypeIcon(controller);
        }
        else if (NetManager.inst is { isLogin: true })
        {
            iconCtrl.PvPRankingIconUpdate(controller);
            iconCtrl.SiegeIconUpdate(controller);
            iconCtrl.TeamDeathMatchIconUpdate(controller);
            iconCtrl.PvpLeaderIconUpdate(controller);
            iconCtrl.AvatarRankerIconUpdate(controller);
            iconCtrl.GuildIconUpdate(controller, isForce: false);
            iconCtrl.AddElementIcon(controller, isForceUpdate: true);
        }
        FilterIcons();
        iconCtrl.initialized = true;
    }

    public void UpdateDisplay()
    {
        CheckDisplay();
        lifebar.UpdateDisplay(displayLifebar, displayNameLabel);
        if (controller.IsOPC)
        {
            iconCtrl.UpdateGuildIcon(controller);
            SetAutoEnable(controller.autoEnabled);
        }
        FilterIcons();
    }

    public void UpdateElementIcon() => iconCtrl.AddElementIcon(controller, isForceUpdate: true);

    /// <summary>Makes the name of a player who uses auto-play half transparent.</summary>
    public void SetAutoEnable(bool enable) => lifebar.SetNameAlpha(enable ? 0.5f : 1);

    /// <summary>Detaches the panel from its character.</summary>
    public void ResetPanel()
    {
        controller = null!;
        iconCtrl.ClearIcon();
        lifebar.ResetDisplay();
    }

    // The panel of the player's own character is updated in every frame. Others are updated once a second, and immediately when a fight
    // with their character begins or ends.
    public override void Update_EveryFrame()
    {
        var wasFought = isFought;
        isFought = PlayerController.inst.TargetCameraWork.target == controller;
        if (controller.IsOwnPC || isFought != wasFought)
            UpdateDisplay();
    }

    public override void Update_1sec()
    {
        if (!controller.IsOwnPC)
            UpdateDisplay();
    }

    void FilterIcons()
    {
        var shown = controller.IsOwnPC
            ? SceneManager.inst.uiConfig.dispOwnIcon ? (IconType)(-1) : IconType.TEAMDEATHMATCH
            : displayNameLabel ? (IconType)(-1) : IconType.TEAMDEATHMATCH;
        iconCtrl.SetAllEnable(shown);
    }

    public override bool dispEnable => IsSeen && (!controller.IsMob || controller.isInHpBarViewDist || controller.isInBarShowTime);

    public override bool lerpPosition => controller.IsOwnPC;

    bool IsSeen => controller is { isRendering: true, isDead: false, isHiding: false } and not PlayerController { is_camera_man: true }
        && SceneManager.inst.currentField is { disp_bar_info: true };

    bool displayLifebarOPC => controller.eventstaff_type > 0 && NetManager.inst.mapSpcState.show_staff_hitpoint
        || controller.isPartyMember
        || controller.teamType == PlayerController.inst.teamType && GameSystem.inst.dungeonController is { enableNameColorChange: true }
        || SceneManager.inst.roomDetailInfo is { } room
            && (room.roomMode == PvpRoomMode.League || room.rule == FieldVsRule.Deathmatch || room.rule.IsRankingRule());

    bool displayNameOPC => controller.eventstaff_type > 0 || SceneManager.inst.uiConfig.dispOpcName switch
    {
        NameDispType.All => true,
        NameDispType.Party => controller.isPartyMember,
        _ => false,
    };

    // In a crowd, only characters that matter to the player have a name and a hit point bar.
    void CheckDisplay() => (displayLifebar, displayNameLabel) = controller switch
    {
        { IsOwnPC: true } => (SceneManager.inst.uiConfig.dispOwnHpBar, SceneManager.inst.uiConfig.dispOwnHpBar),
        { IsMob: true } => (true, true),
        _ => (displayLifebarOPC, displayNameOPC),
    };
}
