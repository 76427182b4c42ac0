using static OverheadPanel.OverheadIconCtrl;

namespace OverheadPanel;

/// <summary>Name, icons and hit points above a character.</summary>
public sealed partial class OverheadPanelFPC : OverheadPanelAbstract
{
    const float fadeTime = 0.2f;

    [Bound] OverheadLifebar _lifebar = null!;
    [Bound] OverheadIconCtrl _iconCtrl = null!;

    [Bound] GroupState _labels = null!;

    FieldPlayerController controller = null!;
    bool displayLifebar, displayNameLabel;

    public OverheadLifebar lifebar => _lifebar;
    public OverheadIconCtrl iconCtrl => _iconCtrl;
    public bool isCovered { get; private set; }

    /// <summary>Nothing covers the names of the player itself and of whom it fights.</summary>
    public bool isForemost => controller.IsOwnPC || PlayerController.inst.playerCamera.TargetCameraWork.target == controller;

    public override Rectangle room
    {
        get
        {
            var rect = _labels.Object.Rect;
            var size = displayNameLabel ? new Vector2(LayoutWish.Of(rect, 0).Preferred, LayoutWish.Of(rect, 1).Preferred) : default;
            return new(-size.X / 2, rect.OffsetMin.Y, size.X, size.Y);
        }
    }

    public override bool existOwner => controller.Exists();
    public override Vector3 position3D => controller.Transform.Position + new Vector3(0, controller.tall * (controller.ScaleAdd + 1), 0);

    public static OverheadPanelFPC Create(FieldPlayerController owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelFPC>(owner.monster?.hp_bar_type switch
        {
            1 => "GELM/OverheadPanel/OverheadPanelFPC_Large",
            2 => "GELM/OverheadPanel/OverheadPanelFPC_Multi",
            _ => "GELM/OverheadPanel/OverheadPanelFPC",
        }, parent);
        (panel.Object.Name, panel.controller) = (owner.Object.Name, owner);
        return panel;
    }

    // The own character outlives every field and its panels.
    protected override void OnDestroy()
    {
        if (controller?.overheadPanel == this)
            controller.overheadPanel = null;
    }

    public void InitAll()
    {
        _lifebar.parentCtrl = controller;
        InitLifebar();
        InitIcon();
    }

    public void InitLifebar()
    {
        CheckDisplay();
        _lifebar.InitDisplay(displayLifebar, displayNameLabel);
    }

    public void InitIcon()
    {
        if (controller.IsMob)
        {
            _iconCtrl.AddElementIcon(controller, isForceUpdate: false);
            _iconCtrl.AddTypeIcon(controller);
        }
        else if (NetManager.inst is { isLogin: true })
        {
            _iconCtrl.PvPRankingIconUpdate(controller);
            _iconCtrl.SiegeIconUpdate(controller);
            _iconCtrl.TeamDeathMatchIconUpdate(controller);
            _iconCtrl.PvpLeaderIconUpdate(controller);
            _iconCtrl.AvatarRankerIconUpdate(controller);
            _iconCtrl.GuildIconUpdate(controller, isForce: false);
            _iconCtrl.AddElementIcon(controller, isForceUpdate: true);
        }
        FilterIcons();
        _iconCtrl.initialized = true;
    }

    public void UpdateDisplay()
    {
        CheckDisplay();
        _lifebar.UpdateDisplay(displayLifebar, displayNameLabel);
        if (controller.IsOPC)
        {
            _iconCtrl.UpdateGuildIcon(controller);
            SetAutoEnable(controller.autoEnabled);
        }
        FilterIcons();
    }

    public void UpdateElementIcon() => _iconCtrl.AddElementIcon(controller, isForceUpdate: true);

    /// <summary>Marks a player who lets the game play.</summary>
    public void SetAutoEnable(bool enable) => _lifebar.SetNameAlpha(enable ? 0.5f : 1);

    /// <summary>Forgets whose panel it is.</summary>
    public void ResetPanel()
    {
        controller = null!;
        _iconCtrl.ClearIcon();
        _lifebar.ResetDisplay();
    }

    /// <summary>Lets the names fade where others stand before them, and come back.</summary>
    public void MakeRoom(bool isCovered)
    {
        this.isCovered = isCovered;
        _labels.Alpha = Math.Clamp(_labels.Alpha + (float)Clock.Delta / (this.isCovered ? -fadeTime : fadeTime), 0, 1);
    }

    // Only the own player's changes are seen at once.
    public override void Update_EveryFrame()
    {
        if (controller.IsOwnPC)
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
            ? SceneManager.inst.uiConfig.dispOwnIcon ? (IconType)(-1) : IconType.WVW | IconType.TEAMDEATHMATCH | IconType.LUMO_EVENT
            : displayNameLabel ? (IconType)(-1) : IconType.TEAMDEATHMATCH | IconType.LUMO_EVENT;
        _iconCtrl.SetAllEnable(shown);
    }
}
