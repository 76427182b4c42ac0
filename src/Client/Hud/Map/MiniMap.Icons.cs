// Icons on the minimap and the large map. Icons that are no longer needed are reused for new targets.
public partial class MiniMap
{
    /// <summary>Scale of NPC icons on the minimap, because larger icons would cover a whole town.</summary>
    const float SmallMark = 0.65f;

    const double IconUpdateInterval = 0.2, IconTypeUpdateInterval = 1, DisableUpdateInterval = 60;

    public sealed class Icon(Image image)
    {
        public Image image { get; } = image;
        public Text nameText { get; } = image.Object.GetBelow<Text>()!;
        public IconKind kind { get; set; }
        public ITarget? target { get; set; }
    }

    readonly Stack<Icon> _iconPoolStack = [];
    readonly SortedList<LayerKind, LayoutRect> _layerList = [];
    readonly List<Icon> _opcIconList = [], _mobIconList = [], _npcIconList = [], _portalIconList = [], _fieldObjectIconList = [], _raderIconList = [];

    double nextIconUpdateTime, nextIconTypeUpdateTime;

    public void OnAddOPC(FieldPlayerController character)
    {
        for (var i = _raderIconList.Count - 1; i >= 0; i--)
        {
            if (_raderIconList[i].target!.id == character.seatId.seatNo)
                ReleaseAt(_raderIconList, i);
        }
        AddIcon(_opcIconList, new TargetOPC(character));
    }

    public void OnAddMob(FieldPlayerController character) => AddIcon(_mobIconList, new TargetMOB(character));
    public void OnAddPortal(PortalController controller) => AddIcon(_portalIconList, new TargetPortal(controller));

    public void OnAddNPC(NPCController controller)
    {
        var ownPicture = controller.NpcElement.iconName;
        var comesAndGoes = ownPicture.Length > 0 && controller.NpcElement.npcType == NPCType.Quest;
        if (comesAndGoes)
            AddIcon(_npcIconList, new TargetNPC(controller));
        AddIcon(_npcIconList, new TargetNPC(controller, comesAndGoes), ownPicture, ownPicture.Length > 0 ? IconSizeKind.BIG : null);
    }

    /// <summary>Adds an icon for an object in the game world, if there is a picture for that object.</summary>
    public void OnAddFieldObject(FieldObjectController controller)
    {
        if (controller.element.icon_name is { Length: > 0 } picture)
            AddIcon(_fieldObjectIconList, new TargetFieldObject(controller), picture);
    }

    void AddIcon(List<Icon> list, ITarget target, string iconOverwrite = "", IconSizeKind? sizeOverwrite = null)
    {
        list.Add(TakeIcon(target, iconOverwrite, sizeOverwrite));
        // Removes icons of characters that have left. This is done here for a hidden minimap, because it gets no updates.
        if (!Object.ActiveInHierarchy && Clock.Now > nextIconUpdateTime + DisableUpdateInterval)
            UpdateIconLists();
    }

    Icon TakeIcon(ITarget target, string iconOverwrite = "", IconSizeKind? sizeOverwrite = null)
    {
        if (!_iconPoolStack.TryPop(out var icon))
            icon = new(_iconTemplate.AddCopy(_iconPoolRoot.Object));
        icon.target = target;
        SetIconSetting(icon, target.kind, iconOverwrite, sizeOverwrite);
        return icon;
    }

    void ReleaseAt(List<Icon> list, int index)
    {
        var icon = list[index];
        list.RemoveAt(index);
        icon.kind = IconKind.NONE;
        icon.target = null;
        icon.image.Object.SetParent(_iconPoolRoot.Object, keepWorld: false);
        _iconPoolStack.Push(icon);
    }

    void SetIconSetting(Icon icon, IconKind newKind, string iconOverwrite = "", IconSizeKind? sizeOverwrite = null)
    {
        if (newKind == icon.kind || !iconSettingDict.TryGetValue(newKind, out var setting))
            return;
        icon.kind = newKind;
        icon.image.Object.SetParent(GetLayer(setting.layer).Object, keepWorld: false);
        SpritePackManager.instance.GetSprite(icon.image, SpritePackManager.AtlasType.Icon, iconOverwrite.Length > 0 ? iconOverwrite : setting.iconName);
        icon.image.Color = setting.iconColor;
        icon.image.Rect.SizeDelta = SizeOf(sizeOverwrite ?? setting.size);
    }

    LayoutRect GetLayer(LayerKind kind)
    {
        if (_layerList.TryGetValue(kind, out var known))
            return known;
        var layer = new SceneObject($"{kind}", _iconLayerRoot.Object, isUi: true).Rect;
        layer.Fill();
        _layerList[kind] = layer;
        for (var i = 0; i < _layerList.Count; i++)
            _layerList.GetValueAtIndex(i).Object.SiblingIndex = i;
        return layer;
    }

    // Whether an icon is inside the round minimap. Large icons may extend beyond its edge, so that they do not disappear too early.
    bool IsInCircle(LayoutRect icon) => Vector2.Distance(icon.AnchoredPosition, ToMap(Own.Transform.Position)) < radius - icon.Width / 3;

    void UpdateIconLists()
    {
        var checksKinds = Clock.Now > nextIconTypeUpdateTime;
        UpdateIconList(_opcIconList, checksKinds);
        UpdateIconList(_mobIconList, checksKinds);
        UpdateIconList(_npcIconList, false);
        UpdateIconList(_portalIconList, false);
        UpdateIconList(_fieldObjectIconList, false);
        // Moves the icons of distant players, because the minimap moves with the player's own character. Their positions in the world
        // change only with the next response of the server.
        UpdateIconList(_raderIconList, false);
        if (isOpen)
        {
            SpreadNames();
            ExplainTrades();
        }
        else
            ThinOut();
        nextIconUpdateTime = Clock.Now + IconUpdateInterval;
        if (checksKinds)
            nextIconTypeUpdateTime = Clock.Now + IconTypeUpdateInterval;
    }

    // Hides icons that would overlap on the minimap. NPCs with quest marks have priority, then the nearest NPCs.
    void ThinOut()
    {
        var own = ToMap(Own.Transform.Position);
        takenPlaces.Clear();
        foreach (var icon in _npcIconList.Where(icon => icon.image.Object.Active)
            .OrderByDescending(icon => ((TargetNPC)icon.target!).isQuestMark).ThenBy(icon => Vector2.Distance(Place(icon), own)).ToArray())
        {
            var size = icon.image.Rect.Size * SmallMark;
            if (takenPlaces.Exists(taken => Vector2.Distance(taken.middle, Place(icon)) < (taken.size.X + size.X) / 2 * MarkShare))
                icon.image.Object.Active = false;
            else
                takenPlaces.Add((Place(icon), size));
        }
    }

    // Shows only the parts of the legend whose icons are on the map. Each part has the same name as its icon.
    void ExplainTrades()
    {
        foreach (var trade in _trades.Children)
            trade.Active = _npcIconList.Exists(icon => icon.image.Object.Active && ((TargetNPC)icon.target!).mark == trade.Name);
        _trades.Active = _trades.Children.Any(trade => trade.Active);
    }

    void UpdateIconList(List<Icon> list, bool checksKinds)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            var icon = list[i];
            var target = list[i].target!;
            if (!target.enable)
            {
                ReleaseAt(list, i);
                continue;
            }
            var place = ToMap(isOpen ? target.position + target.offset : target.position);
            icon.image.Rect.AnchoredPosition = place;
            icon.nameText.Value = isOpen ? target.name : "";
            icon.image.Transform.LocalScale = new(isOpen || target is not TargetNPC ? 1 : SmallMark);
            icon.image.Object.Active = target.visible && (isOpen || IsInCircle(icon.image.Rect));
            if (checksKinds)
                SetIconSetting(icon, target.kind);
        }
    }
}
