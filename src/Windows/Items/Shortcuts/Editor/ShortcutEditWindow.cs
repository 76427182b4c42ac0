using GELM.Preview;
using static ShortcutEditControl;
using static StringTable;
using static StringTable.TableData;

/// <summary>List of entries for the skill bar, beside the skill buttons of the main screen, on which they are dropped.</summary>
public sealed partial class ShortcutEditWindow : UIPanel
{
    public sealed class BarClickEvent : GameEvent<BarData?>;
    public sealed class TabClickEvent : GameEvent<int>;
    public sealed class ShortcutClickEvent : GameEvent<int>;
    public sealed class ShortcutMoveEvent : GameEvent<int, int>;

    [Bound] Text _titleLabel = null!, _typeChangeButtonLabel = null!, _cautionLabel = null!;
    [Bound] Button _typeChangeButton = null!;
    [Bound] ScrollView _tabScrollRect = null!, _skillScrollRect = null!;
    [Bound] ShortcutEditTabBar _tabTemplate = null!;
    [Bound] ShortcutEditBar _barTemplate = null!;
    [Bound] SceneObject _skillDetailArea = null!, _previewArea = null!;
    [Bound] Text _skillDetailTitle = null!, _skillDetailText = null!;
    [Bound] AvatarViewer _preview = null!;
    [Bound] Button _previewButton = null!, _previewCloseButton = null!;
    [Bound] Text _previewButtonText = null!, _previewCloseButtonText = null!;

    readonly List<ShortcutEditTabBar> tabInstances = [];
    readonly List<ShortcutEditBar> barInstances = [];
    ShortcutEditTabBar? selectedTab;
    ShortcutEditBar? selectedBar;
    bool initializedPreview;

    /// <summary>
    /// Slot to which a lesson points, or -1. Because keys cannot reach the slots, pressing the chosen entry again puts it there.
    /// </summary>
    public int shownSlot = -1;

    public BarClickEvent _onClickBar { get; } = new();
    public TabClickEvent _onClickTab { get; } = new();
    public ShortcutClickEvent _onClickShortcut { get; } = new();
    public ShortcutClickEvent _onDropShortcut { get; } = new();
    public ShortcutMoveEvent _onMoveShortcut { get; } = new();

    [field: Bound] public Button closeButton { get; } = null!;
    public GameEvent onClickClose => closeButton.OnClick;
    public GameEvent onClickTypeChange => _typeChangeButton.OnClick;

    public static ShortcutEditWindow Create() =>
        UIUtil.CreatePanelUI<ShortcutEditWindow>("GELM/ShortcutEdit/ShortcutEditWindow", CanvasManager.Layer.SceneUI);

    protected override void OnCreate()
    {
        _tabTemplate.Object.Active = false;
        _barTemplate.Object.Active = false;
        _previewArea.Active = false;
        _skillDetailArea.Active = false;
        _previewButton.Object.Active = false;
        _titleLabel.Value = GetStringTable(ShortcutChangeUI1);
        _cautionLabel.Value = TutorialUtil.ForDevice(GetStringTable(SkillDetailUI24));
        _previewButtonText.Value = GetStringTable(ItemBagMenuUI49);
        _previewCloseButtonText.Value = GetStringTable(TableData.CloseUI1);
        _previewButton.OnClick.Add(() => OnClickPreview(true));
        _previewCloseButton.OnClick.Add(() => OnClickPreview(false));
        _typeChangeButton.OnClick.Add(DestroyDragIcon);
        TakeSlots();
    }

    protected override void OnEnable()
    {
        NoticeEdge.windowCount++;
        ShowSlots(true);
    }

    protected override void OnDisable()
    {
        NoticeEdge.windowCount--;
        ShowSlots(false);
    }

    protected override void OnDestroy() => GiveSlotsBack();

    // If an entry is chosen and the cancel button is also the button of a slot, pressing it chooses that slot. The player is asked before
    // anything changes.
    public override bool OnBackKey()
    {
        if (selectedBar.Exists() && SlotOfButton() is >= 0 and var slot)
        {
            _onClickShortcut.Raise(slot);
            return true;
        }
        closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => (barInstances.Find(bar => bar.Object.Active)?.button ?? _typeChangeButton).Select();

    public override void SelectCancelObject() => closeButton.Select();

    public void SetShortcutMode(ShortcutMode mode)
    {
        if (mode is not (ShortcutMode.Normal or ShortcutMode.Emotion))
            return;
        _typeChangeButtonLabel.Value = GetStringTable(mode == ShortcutMode.Emotion ? ShortcutRegistUI7 : ShortcutRegistUI1);
        OnClickPreview(false);
    }

    public void SetTab((int id, string name)[] tabs)
    {
        Mark(ref selectedTab, null);
        Mark(ref selectedBar, null);
        while (tabInstances.Count < tabs.Length)
            tabInstances.Add(AddTab());
        for (var i = 0; i < tabInstances.Count; i++)
        {
            tabInstances[i].Object.Active = i < tabs.Length;
            if (i < tabs.Length)
                tabInstances[i].SetData(tabs[i].id, tabs[i].name);
        }
        _tabScrollRect.Object.Active = tabs.Length > 1;
        _tabScrollRect.VerticalNormalizedPosition = 1;
    }

    public Button TabOf(int id) => tabInstances.Find(tab => tab.Object.Active && tab.id == id)!.button;
    public Button BarOf(BarData data) => barInstances.Find(bar => bar.Object.Active && bar.data == data)!.button;

    public void SelectTab(int id)
    {
        Mark(ref selectedTab, tabInstances.Find(tab => tab.Object.Active && tab.id == id));
        _tabScrollRect.ChosenRow = selectedTab?.button;
    }

    public void SetPage(PageData page)
    {
        Mark(ref selectedBar, null);
        while (barInstances.Count < Math.Max(page.elements.Length, 1))
            barInstances.Add(AddBar());
        for (var i = 0; i < barInstances.Count; i++)
        {
            barInstances[i].Object.Active = i < Math.Max(page.elements.Length, 1);
            barInstances[i].SetData(page.elements.ElementAtOrDefault(i));
        }
        _skillScrollRect.VerticalNormalizedPosition = 1;
    }

    public void SelectBar(BarData? data)
    {
        Mark(ref selectedBar, data is null ? null : barInstances.Find(bar => bar.Object.Active && bar.data == data));
        _skillDetailArea.Active = data is { description.Length: > 0 };
        if (_skillDetailArea.Active)
        {
            _skillDetailTitle.Value = data!.itemName;
            _skillDetailText.Value = data.description;
        }
        UpdatePreview(data);
    }

    /// <summary>Updates the row of an entry.</summary>
    public void UpdateShortcut(BarData data) => barInstances.Find(bar => bar.Object.Active && bar.data?.IsSame(data) == true)?.SetData(data);

    void OnClickPreview(bool isOn)
    {
        _previewArea.Active = isOn;
        _skillDetailArea.Active = !isOn && selectedBar?.data is { description.Length: > 0 };
        if (isOn && selectedBar?.data is { } data)
            UpdatePreview(data);
    }

    void UpdatePreview(BarData? data)
    {
        _previewButton.Object.Active = data?.metadata is EmotionElement;
        if (data is null)
            _preview.ResetEmotion();
        if (data?.metadata is not EmotionElement emotion || !_previewArea.Active)
            return;
        if (!initializedPreview)
            _preview.PreviewStart();
        initializedPreview = true;
        _preview.StartEmotion(emotion.emotion_no);
    }

    ShortcutEditTabBar AddTab()
    {
        var tab = _tabTemplate.AddCopy();
        tab.onClick.Add(clicked =>
        {
            DestroyDragIcon();
            _onClickTab.Raise(clicked.id);
            CanvasManager.instance.LeadTo(barInstances.Find(bar => bar.Object.Active && bar.data is not null)?.button);
        });
        return tab;
    }

    ShortcutEditBar AddBar()
    {
        var bar = _barTemplate.AddCopy();
        bar.onClick.Add(OnPressBar);
        bar._onBeginDrag.Add(OnBarBeginDrag);
        bar._onDrag.Add((_, e) => MoveDragIcon(e));
        bar._onEndDrag.Add((_, e) => DropOnSlots(e));
        return bar;
    }

    void OnPressBar(ShortcutEditBar bar)
    {
        var slot = SlotOfButton();
        if (slot < 0)
            slot = shownSlot;
        if (bar == selectedBar && slot >= 0)
            _onClickShortcut.Raise(slot);
        else
            _onClickBar.Raise(bar.data);
    }

    static void Mark<T>(ref T? selected, T? next) where T : Component
    {
        selected?.Get<SelectBar>()?.selected = false;
        next?.Get<SelectBar>()?.selected = true;
        selected = next;
    }
}
