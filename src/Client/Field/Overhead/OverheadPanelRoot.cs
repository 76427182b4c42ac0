using GuildRoomEdit;

namespace OverheadPanel;

/// <summary>Carries all that floats above the field and keeps it at its place on the screen.</summary>
[HookOrder(Late = 30)]
public sealed class OverheadPanelRoot : UIPanel
{
    const float softness = 10;

    /// <summary>How high on the screen a panel stays that would float above it; higher up there are notices.</summary>
    const float highest = 0.79f;

    /// <summary>Where on the screen a ruler's life is read: between the bars of the main screen, above the notices.</summary>
    static readonly Vector2 headline = new(0.48f, 0.9f);

    [Bound] SceneObject _npcPanelRoot = null!, _opcPanelRoot = null!, _portalPanelRoot = null!;

    readonly List<OverheadPanelAbstract> panelList = [];
    double nextLifebarCheckTime;
    bool wasScreenShown;

    public static OverheadPanelRoot Create() => UIUtil.CreateUI<OverheadPanelRoot>("GELM/OverheadPanel/OverheadPanelRoot", CanvasManager.Layer.LifeBar);

    /// <summary>The panels look at the settings themselves.</summary>
    public void UpdateSetting(MainUIConfig config)
    {
    }

    public OverheadPanelFPC AddPanelPC(FieldPlayerController controller) => Add(OverheadPanelFPC.Create(controller, Object));
    public OverheadPanelFPC AddPanelOPC(FieldPlayerController controller) => Add(OverheadPanelFPC.Create(controller, _opcPanelRoot));
    public OverheadPanelNPC AddPanelNPC(NPCController controller) => Add(OverheadPanelNPC.Create(controller, _npcPanelRoot));
    public OverheadPanelPortal AddPanelPortal(PortalController controller) => Add(OverheadPanelPortal.Create(controller, _portalPanelRoot));
    public OverheadPanelFurniture AddPanelFurniture(FurnitureObject controller) => Add(OverheadPanelFurniture.Create(controller, _portalPanelRoot));

    /// <summary>The person or portal whose name or icon is at a point of the screen.</summary>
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

    // After the camera, or all names would swim behind their owners.
    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;
        _shown.Clear();
        for (var i = panelList.Count - 1; i >= 0; i--)
        {
            if (!Keep(panelList[i], camera))
                panelList.RemoveAt(i);
        }
        // When a window closes, the buttons are back at once, and no name may be seen across them.
        var isScreenBack = IsScreenShown && !wasScreenShown;
        wasScreenShown = IsScreenShown;
        if (isScreenBack)
            FindButtons();
        MakeRoom(isScreenBack);
        if (Clock.Now <= nextLifebarCheckTime)
            return;
        nextLifebarCheckTime = Clock.Now + 1;
        BringNearOnesToTheFront();
        FindButtons();
        foreach (var panel in panelList)
            panel.Update_1sec();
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
        Place(panel, camera);
        panel.Update_EveryFrame();
        return true;
    }

    void Place(OverheadPanelAbstract panel, Camera camera)
    {
        var screen = panel.dispEnable ? camera.WorldToScreen(panel.position3D) : default;
        if (panel.isHeadline && panel.dispEnable)
            screen = new(headline.X * Screen.Main.Width, headline.Y * Screen.Main.Height, MathF.Max(screen.Z, 1));
        else if (panel.staysInSight)
            screen.Y = Math.Min(screen.Y, highest * Screen.Main.Height);
        if (!Find(screen, out var place))
        {
            panel.Object.Active = false;
            return;
        }
        Show(panel, place, screen.Z);
        var rect = panel.rectTransform;
        var isSoft = panel.lerpPosition && panel.Object.Active;
        rect.AnchoredPosition = isSoft ? Vector2.Lerp(rect.AnchoredPosition, place, Math.Min(1, (float)Clock.Delta * softness)) : place;
        panel.Object.Active = true;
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

    // In a crowd names make room for each other. Those of people, things and portals rise; of players and monsters behind others only the hit points stay.
    // Behind buttons and bars of the main screen all of it fades.

    /// <summary>Names that are covered come back only when there is more room, or they would flicker.</summary>
    const float roomToReturn = 8;

    /// <summary>Names fade before they touch a button, whose caption and key may stand out a little.</summary>
    const float roomAroundButtons = 16;

    readonly List<(OverheadPanelAbstract panel, Rectangle area, float depth)> _shown = [];
    readonly List<Rectangle> _taken = [], _buttons = [];

    static bool IsScreenShown => UIManager.inst.mainUI is { active: true, visible: true };

    void Show(OverheadPanelAbstract panel, Vector2 place, float depth)
    {
        var room = panel.room;
        _shown.Add((panel, room with { X = place.X + room.X, Y = place.Y + room.Y }, panel is OverheadPanelFPC { isForemost: true } ? 0 : depth));
    }

    void MakeRoom(bool isAtOnce)
    {
        _shown.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        _taken.Clear();
        Rectangle? fought = null;
        foreach (var (panel, area, _) in _shown)
        {
            if (panel is OverheadPanelFPC { isForemost: true })
                _taken.Add(area);
            if (panel is OverheadPanelFPC { isFought: true })
                fought = area;
        }
        foreach (var (panel, area, _) in _shown)
        {
            if (panel is not OverheadPanelSign sign)
                continue;
            var height = Rise(area);
            sign.MakeRoom(height - area.Y, IsBehindButton(area with { Y = height }), isAtOnce);
        }
        foreach (var (panel, area, _) in _shown)
        {
            if (panel is not OverheadPanelFPC character)
                continue;
            var margin = character.isCovered ? roomToReturn : 0;
            // Players know their own names.
            var isCovered = character.isOwn ? fought is { } other && Overlap(area, other, margin) : !character.isForemost && IsCovered(area, margin);
            character.MakeRoom(isCovered, IsBehindButton(area));
        }
    }

    float Rise(Rectangle area)
    {
        for (var i = 0; i < _taken.Count; i++)
        {
            if (Overlap(area, _taken[i], 0))
            {
                area = area with { Y = _taken[i].YMax };
                i = -1;
            }
        }
        _taken.Add(area);
        return area.Y;
    }

    bool IsCovered(Rectangle area, float margin)
    {
        foreach (var taken in _taken)
        {
            if (Overlap(area, taken, margin))
                return true;
        }
        _taken.Add(area);
        return false;
    }

    bool IsBehindButton(Rectangle area)
    {
        foreach (var button in _buttons)
        {
            if (Overlap(area, button, roomAroundButtons))
                return true;
        }
        return false;
    }

    void FindButtons()
    {
        _buttons.Clear();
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
            var area = part.Rect.Area;
            var way = part.Rect.World * toHere;
            _buttons.Add(Rectangle.Between(Vector2.Transform(new(area.X, area.Y), way), Vector2.Transform(new(area.XMax, area.YMax), way)));
        }
    }

    // Nearer ones are drawn above the others.
    void BringNearOnesToTheFront()
    {
        var place = _opcPanelRoot.Children.Count;
        foreach (var (panel, _, _) in _shown)
        {
            if (panel.Object.Parent == _opcPanelRoot && panel.Object.SiblingIndex != --place)
                panel.Object.SiblingIndex = place;
        }
    }

    static bool Overlap(Rectangle a, Rectangle b, float margin) =>
        a.X - margin < b.XMax && b.X < a.XMax + margin && a.Y - margin < b.YMax && b.Y < a.YMax + margin;
}
