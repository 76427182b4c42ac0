using GuildRoomEdit;

namespace OverheadPanel;

/// <summary>Holds all panels that float above the field, and moves them with their owners on the screen.</summary>
[HookOrder(Late = 30)]
public sealed class OverheadPanelRoot : UIPanel
{
    /// <summary>Highest position of a panel on the screen, as a part of its height. Notices appear above it.</summary>
    const float Highest = 0.79f;

    /// <summary>Position of a boss's life bar on the screen: between the bars of the main screen, above the notices.</summary>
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

    /// <summary>Person or portal whose name or icon is at a point of the screen.</summary>
    public Component? FindNamed(Vector2 screenPosition)
    {
        foreach (var panel in panelList)
        {
            if (panel.Exists() && panel is OverheadPanelSign sign && sign.IsReadAt(screenPosition))
                return sign.owner;
        }
        return null;
    }

    protected override void OnCreate()
    {
        GiveName(PlayerController.inst, AddPanelPC(PlayerController.inst));
        Follow(SceneManager.opcManager.onAdd, NameCharacter);
        SceneManager.mobManager.onAddMonsterEvent += NameCharacter;
        AtEnd(() => SceneManager.mobManager.onAddMonsterEvent -= NameCharacter);
        Follow(SceneManager.npcManager.onAdd, NameNpc);
    }

    protected override void OnDestroy() => PlayerController.inst?.overheadPanel = null;

    // Runs after the camera has moved, or all names would lag behind their owners.
    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;
        crowd.Clear();
        headline = FindHeadline();
        for (var i = panelList.Count - 1; i >= 0; i--)
        {
            if (!Keep(panelList[i], camera))
                panelList.RemoveAt(i);
        }
        // When a window closes, the buttons return at once, so names have to leave their area without a transition.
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
    /// Panel at the upper edge of the screen. Of several bosses it is the one that the player fights, or else the last one shown.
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

    // Names of characters in front of the player would otherwise cover the player's own character.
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
            // Old lines of the chat are buttons as well. Those that have scrolled out of view must not displace names.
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

    // Draws important panels above the others.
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
