using static MenuIconDatas;

/// <summary>Panel for the icons of the main screen and the buttons of auto-play.</summary>
[HookOrder(Late = 10)]
public sealed class MenuIconPanel : Component
{
    [Bound] MenuIcon _menuIconTemplate = null!;
    [Bound] SceneObject _normalNotify = null!, _loginBonusNotify = null!;
    [Bound] GridGroup _iconGrid = null!;

    /// <summary>Other controls in the same row as the icons. Their width counts towards the width of the drawer.</summary>
    [Bound] LayoutRect[] _inGridExternalIconList = [];
    [Bound] LayoutSizeTween _tweenLayout = null!;
    [Bound] PositionTween _tweenPos = null!;

    const float Pale = 0.4f;

    /// <summary>
    /// Seconds after which the gap of a removed icon is closed. If it were closed at once, players might press the icon that has moved
    /// there.
    /// </summary>
    const double GapTime = 5;

    static readonly Dictionary<IconKind, IconSetting> iconSettingDict = new()
    {
        [IconKind.Mail] = new("Mail", 10, InformMarkType.Normal),
        [IconKind.Apply] = new("exclamationMark", 10, InformMarkType.Normal),
        [IconKind.Achieve] = new("BookIcon", 10, InformMarkType.Normal),
        [IconKind.FreeGacha] = new("presentbox", 10, InformMarkType.Normal),
        [IconKind.Sale] = new("SaleIcon", 10, InformMarkType.Normal),
        [IconKind.LevelUp] = new("lvup", 10, InformMarkType.Normal),
        [IconKind.EmotionShortCutOn] = new("emo_mode", 0, InformMarkType.Normal),
        [IconKind.EmotionShortCutOff] = new("emo_mode_2", 0, InformMarkType.None),
        [IconKind.HomeReturn] = new("Return", 2, InformMarkType.None),
        [IconKind.QuestAccept] = new("QueCheck", 3, InformMarkType.None),
        [IconKind.LoginBonus] = new("login_stamp", 20, InformMarkType.LoginBonus),
        [IconKind.QuestReport] = new("QueIcon", 10, InformMarkType.Normal),
        [IconKind.ChatRoom] = new("GrpChatMark", 10, InformMarkType.None),
    };

    readonly Stack<MenuIcon> poolList = [];

    /// <summary>Removed icons that stay invisibly in the row for a while, so that the icons after them do not move.</summary>
    readonly List<MenuIcon> gaps = [];
    double gapsSince;

    /// <summary>
    /// Pale icon that replaces the icon for returning home where that is not possible, so that the other icons keep their positions.
    /// </summary>
    MenuIcon noWayHome = null!;
    int createId;
    bool isDirty = true;
    float iconWidth;

    [field: Bound] public IconDrawerControl iconDrawer { get; } = null!;
    [field: Bound] public AutoHuntButton autoHuntButton { get; } = null!;
    [field: Bound] public AutoGuideButton autoGuideButton { get; } = null!;
    [field: Bound] public JobChangeGuideButton jobChangeGuideButton { get; } = null!;

    /// <summary>Visible icons in the order of the row.</summary>
    public List<MenuIcon> iconList { get; } = [];

    public InformMarkType notifyMarkType
    {
        get => _normalNotify.Active ? InformMarkType.Normal : _loginBonusNotify.Active ? InformMarkType.LoginBonus : InformMarkType.None;
        set
        {
            _normalNotify.Active = value == InformMarkType.Normal;
            _loginBonusNotify.Active = value == InformMarkType.LoginBonus;
        }
    }

    public void SetIconList(List<IconKind> list) => list.ForEach(OnAddIcon);

    public void OnAddIcon(IconKind kind)
    {
        if (Find(kind) is not null || !iconSettingDict.TryGetValue(kind, out var setting))
            return;
        // Closes all gaps whenever an icon is added. Otherwise the row would become longer and longer if icons appear and disappear all the
        // time.
        CloseGaps();
        if (!poolList.TryPop(out var icon))
        {
            icon = _menuIconTemplate.AddCopy();
            icon.onClick.Add(OnClickIcon);
        }
        icon.Object.Active = true;
        icon.Object.GroupState.Alpha = 1;
        icon.Object.GroupState.Interactable = true;
        icon.SetData(kind, setting, ++createId);
        iconList.Add(icon);
        ShowMark();
    }

    /// <summary>Marks an icon as new again, although the player has looked at it before.</summary>
    public void OnIconNews(IconKind kind)
    {
        Find(kind)?.notifyMarkEnable = iconSettingDict[kind].informMarkType == InformMarkType.Normal;
        ShowMark();
    }

    public void OnDeleteIcon(IconKind kind)
    {
        if (Find(kind) is not { } icon)
            return;
        iconList.Remove(icon);
        // Icons with a fixed position in the row leave no gap, because they always return to the same position.
        if (iconSettingDict[kind].sortID != iconSettingDict[IconKind.Mail].sortID)
            Release(icon);
        else
        {
            icon.Object.GroupState.Alpha = 0;
            icon.Object.GroupState.Interactable = false;
            gaps.Add(icon);
            gapsSince = Clock.Now;
        }
        ShowMark();
    }

    /// <summary>Closes the gaps that removed icons have left.</summary>
    public void CloseGaps()
    {
        gaps.ForEach(Release);
        gaps.Clear();
        isDirty = true;
    }

    public void OnDeleteAll()
    {
        iconList.ForEach(Release);
        iconList.Clear();
        CloseGaps();
        ShowMark();
    }

    public void OnClickIcon(MenuIcon icon)
    {
        if (PlayerController.inst is { isDead: true })
            return;
        MenuIconExec.IconClickAction(icon.type, forceExec: false);
        icon.notifyMarkEnable = false;
        ShowMark();
    }

    public void OnIconImageSwitch(IconKind targetIcon, IconKind newImageIcon) => Find(targetIcon)?.ShowAs(newImageIcon, iconSettingDict[newImageIcon]);

    /// <summary>Sorts the icons and adapts the drawer's width.</summary>
    public void SortIcon()
    {
        var keepsPlace = iconList.Count > 0 && SceneManager.inst.uiConfig.dispHomeReturnIcon && Find(IconKind.HomeReturn) is null;
        if (!isDirty && noWayHome.Object.Active == keepsPlace)
            return;
        isDirty = false;
        noWayHome.Object.Active = keepsPlace;
        iconList.Sort(InOrder);
        List<MenuIcon> places = [.. iconList, .. gaps];
        if (keepsPlace)
            places.Add(noWayHome);
        places.Sort(InOrder);
        while (places.Count > 0 && gaps.Remove(places[^1]))
        {
            Release(places[^1]);
            places.RemoveAt(places.Count - 1);
        }
        for (var i = 0; i < places.Count; i++)
            places[i].Object.SiblingIndex = i;
        var width = iconWidth * Math.Min(places.Count, _iconGrid.ConstraintCount) + _inGridExternalIconList.Sum(other => other.Width);
        _tweenLayout.To = width;
        _tweenPos.From = new(-width, 0, 0);
        if (iconDrawer.isOpen && !iconDrawer.animationing)
            _tweenLayout.Value = width;
        // Hides the button that folds the drawer if there are no icons.
        iconDrawer.button!.Object.Active = iconList.Count > 0;
    }

    protected override void OnCreate()
    {
        notifyMarkType = InformMarkType.None;
        iconWidth = _iconGrid.CellSize.X + _iconGrid.Spacing.X;
        noWayHome = _menuIconTemplate.AddCopy();
        noWayHome.SetData(IconKind.HomeReturn, iconSettingDict[IconKind.HomeReturn], 0);
        noWayHome.onClick.Add(static _ => InformTextWindow.ShowText(StringTable.IsHome, isDuplicationCheck: true));
        noWayHome.Object.GroupState.Alpha = Pale;
        noWayHome.Object.Active = false;
    }

    protected override void OnLateUpdate()
    {
        if (gaps.Count > 0)
            CloseOldGaps();
        SortIcon();
    }

    void CloseOldGaps()
    {
        var (from, to) = ScreenSpace.AreaOf(_iconGrid.Object.Rect, CanvasManager.instance.uiCamera);
        var mouse = Input.MousePosition;
        var isPointedAt = !Input.IsMouseAway && mouse.X > from.X && mouse.X < to.X && mouse.Y > from.Y && mouse.Y < to.Y;
        if (isPointedAt || !UIManager.MainUIFocused)
            gapsSince = Clock.Now;
        else if (Clock.Now > gapsSince + GapTime)
            CloseGaps();
    }

    static int InOrder(MenuIcon a, MenuIcon b) => (iconSettingDict[a.type].sortID, a.createId).CompareTo((iconSettingDict[b.type].sortID, b.createId));

    MenuIcon? Find(IconKind kind)
    {
        // A loop instead of a lambda, because this runs in every frame and a lambda would allocate memory.
        foreach (var icon in iconList)
        {
            if (icon.type == kind)
                return icon;
        }
        return null;
    }

    void Release(MenuIcon icon)
    {
        icon.Object.Active = false;
        poolList.Push(icon);
    }

    // Updates the mark on the panel. It is the most important mark of all icons.
    void ShowMark()
    {
        isDirty = true;
        notifyMarkType = iconList.Select(MarkOf).Append(InformMarkType.None).Max();
    }

    static InformMarkType MarkOf(MenuIcon icon) =>
        iconSettingDict[icon.type].informMarkType is var mark && (icon.notifyMarkEnable || mark == InformMarkType.LoginBonus) ? mark : InformMarkType.None;

    /// <summary>Marks that an icon can have, the least important first.</summary>
    public enum InformMarkType { None, Normal, LoginBonus }

    /// <param name="sortID">Position in the row; lower numbers come first.</param>
    public readonly record struct IconSetting(string textureName, byte sortID, InformMarkType informMarkType);
}
