using GuildRoomEdit;

namespace OverheadPanel;

/// <summary>Contains all panels that float above objects on the map, and moves them along with these objects.</summary>
[HookOrder(Late = 30)]
public sealed class OverheadPanelRoot : UIPanel
{
    /// <summary>Highest position of a panel, as a fraction of the screen's height. Notices appear above it.</summary>
    const float Highest = 0.79f;

    /// <summary>Position of a boss's hit point bar on the screen: between the bars of the main screen, above the notices.</summary>
    static readonly Vector2 HeadlinePlace = new(0.48f, 0.9f);

    [Bound] SceneObject _npcPanelRoot = null!, _opcPanelRoot = null!, _portalPanelRoot = null!;

    readonly List<OverheadPanelAbstract> panelList = [];
    readonly OverheadCrowd crowd = new();
    OverheadPanelAbstract? headline;
    double nextLifebarCheckTime;
    bool wasScreenShown;

    public static OverheadPanelRoot Create() => UIUtil.CreateUI<OverheadPanelRoot>("GELM/OverheadPanel/OverheadPanelRoot", CanvasManager.Layer.LifeBar);

    public OverheadPanelFPC AddPanelPC(FieldPlayerController controller) => Add(OverheadPanelFPC.Create(controller, Object));
    public OverheadPanelFPC AddPanelOPC(FieldPlayerController controller) => Add(OverheadPanelFPC.Create(controller, _opcPanelRoot));
    public OverheadPanelNPC AddPanelNPC(NPCController controller) => Add(OverheadPanelNPC.Create(controller, _npcPanelRoot));
    public OverheadPanelPortal AddPanelPortal(PortalController controller) => Add(OverheadPanelPortal.Create(controller, _portalPanelRoot));
    public OverheadPanelFurniture AddPanelFurniture(FurnitureObject controller) => Add(OverheadPanelFurniture.Create(controller, _portalPanelRoot));

    /// <summary>NPC, portal or piece of furniture whose name or icon is at a point of the screen.</summary>
    public Component? FindNamed(Vector2 screenPosition)
    {
        foreach (var panel in panelList)
        {
            if (panel.Exists() && panel is OverheadPanelSign sign && sign.IsReadAt(screenPosition))
                return sign.owner;
        }
        return null;
    }

    /// <summary>Other player whose name is at a point of the screen, if the player can be meant.</summary>
    public FieldPlayerController? FindNamedPlayer(Vector2 screenPosition, Predicate<FieldPlayerController> canBeMeant) =>
        SceneManager.opcManager.opcList.Find(other => other.Exists() && other.overheadPanel?.IsReadAt(screenPosition) == true && canBeMeant(other));

    protected override void OnCreate()
    {
        GiveName(PlayerController.inst, AddPanelPC(PlayerController.inst));
        Follow(SceneManager.opcManager.onAdd, NameCharacter);
        SceneManager.mobManager.onAddMonsterEvent += NameCharacter;
        AtEnd(() => SceneManager.mobManager.onAddMonsterEvent -= NameCharacter);
        Follow(SceneManager.npcManager.onAdd, NameNpc);
    }

    protected override void OnDestroy() => PlayerController.inst?.overheadPanel = null;

    // Runs after the camera has moved. Otherwise all name tags would lag behind their characters.
    protected override void OnLateUpdate()
    {
        // Keys and pad must not reach the buttons above players from a window that covers them.
        this.GroupState.Interactable = UIManager.MainUIFocused;
        if (Camera.Main is not { } camera)
            return;
        crowd.Clear();
        headline = FindHeadline();
        for (var i = panelList.Count - 1; i >= 0; i--)
        {
            if (!Keep(panelList[i], camera))
                panelList.RemoveAt(i);
        }
        // When a window closes, the buttons reappear at once, so name tags have to leave the buttons' area without a transition.
        var isScreenBack = IsScreenShown && !wasScreenShown;
        wasScreenShown = IsScreenShown;
        if (isScreenBack)
            FindButtons();
        KeepPlayerFree(camera);
        crowd.Arrange(isScreenBack);
        if (Clock.Now <= nextLifebarCheckTime)
            return;
        nextLifebarCheckTime = Clock.Now + 1;
        SortByWeight();
        FindButtons();
        foreach (var panel in panelList)
            panel.Update_1sec();
    }

    /// <summary>
    /// Panel to show at the upper edge of the screen. If there are several bosses, it belongs to the one that the player fights, or else to
    /// the one last shown there.
    /// </summary>
    OverheadPanelAbstract? FindHeadline()
    {
        OverheadPanelAbstract? found = null;
        foreach (var panel in panelList)
        {
            if (panel.Exists() && panel.existOwner && panel is { isHeadline: true, dispEnable: true }
                && (found is null || panel.weight < found.weight || panel.weight == found.weight && panel == headline))
                found = panel;
        }
        return found;
    }

    bool Keep(OverheadPanelAbstract panel, Camera camera)
    {
        if (!panel.Exists())
            return false;
        if (!panel.existOwner)
        {
            panel.Object.Destroy();
            return false;
        }
        panel.Weigh();
        Place(panel, camera);
        panel.Update_EveryFrame();
        return true;
    }

    void Place(OverheadPanelAbstract panel, Camera camera)
    {
        var screen = panel.dispEnable ? camera.WorldToScreen(panel.position3D) : default;
        if (panel == headline)
            screen = new(HeadlinePlace.X * Screen.Main.Width, HeadlinePlace.Y * Screen.Main.Height, MathF.Max(screen.Z, 1));
        else if (panel.staysInSight)
            screen.Y = Math.Min(screen.Y, Highest * Screen.Main.Height);
        if (!Find(screen, out var place))
        {
            panel.Vanish();
            return;
        }
        panel.Float(place);
        crowd.Add(panel);
    }

    // Keeps name tags of characters in front of the player from covering the player's own character.
    void KeepPlayerFree(Camera camera)
    {
        var own = PlayerController.inst;
        var feet = camera.WorldToScreen(own.Transform.Position);
        var head = camera.WorldToScreen(own.headPosition);
        if (own is { isRendering: true, isDead: false } && Find(feet with { Y = Math.Max(feet.Y, 0) }, out var from) && Find(head, out var to))
            crowd.KeepFree(from, to);
    }

    bool Find(Vector3 screen, out Vector2 place)
    {
        place = default;
        return screen.Z > 0 && screen.X >= 0 && screen.X <= Screen.Main.Width && screen.Y >= 0 && screen.Y <= Screen.Main.Height
            && ScreenSpace.TryGetLocal(Object.Rect, new(screen.X, screen.Y), CanvasManager.instance.uiCamera, out place);
    }

    T Add<T>(T panel) where T : OverheadPanelAbstract
    {
        panel.Object.Active = false;
        panelList.Add(panel);
        return panel;
    }

    void NameCharacter(FieldPlayerController character) => GiveName(character, AddPanelOPC(character));

    static void GiveName(FieldPlayerController character, OverheadPanelFPC panel)
    {
        character.overheadPanel = panel;
        panel.InitAll();
    }

    void NameNpc(NPCController npc)
    {
        if (npc.NpcElement.name.Length == 0)
            return;
        var panel = AddPanelNPC(npc);
        panel.npcName = RoutineCampaignUtil.GetCampaignNPCText(npc.NpcElement) + npc.NpcElement.name;
        panel.iconName = npc.NpcElement.iconName;
        npc.namePanel = panel;
    }

    static bool IsScreenShown => UIManager.inst.mainUI is { active: true, visible: true };

    void FindButtons()
    {
        crowd.buttons.Clear();
        if (!IsScreenShown || UIManager.inst.mainUI?.gameObject is not { } screen || !Matrix4x4.Invert(Object.Rect.World, out var toHere))
            return;
        foreach (var button in screen.GetAllBelow<Button>())
            Add(button.Object);
        foreach (var bar in screen.GetAllBelow<StatusBar>())
            Add(bar.Object);

        void Add(SceneObject part)
        {
            if (!part.ActiveInHierarchy)
                return;
            var (min, max) = PlaceOf(part);
            // Old chat messages are buttons as well. Those that have scrolled out of view must not displace name tags.
            if (part.GetAbove<RectMask>() is { } list)
            {
                var shown = PlaceOf(list.Object);
                min = Vector2.Max(min, shown.min);
                max = Vector2.Min(max, shown.max);
            }
            if (min.X < max.X && min.Y < max.Y)
                crowd.buttons.Add(Rectangle.Between(min, max));
        }

        (Vector2 min, Vector2 max) PlaceOf(SceneObject part)
        {
            var way = part.Rect.World * toHere;
            return (Vector2.Transform(part.Rect.Area.Min, way), Vector2.Transform(part.Rect.Area.Max, way));
        }
    }

    // Draws important panels on top of the others.
    void SortByWeight()
    {
        var place = _opcPanelRoot.Children.Count;
        foreach (var panel in crowd.panels)
        {
            if (panel.Object.Parent == _opcPanelRoot && panel.Object.SiblingIndex != --place)
                panel.Object.SiblingIndex = place;
        }
    }
}
