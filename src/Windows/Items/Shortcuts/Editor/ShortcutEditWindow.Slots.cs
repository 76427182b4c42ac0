// The skill buttons of the main screen serve as slots: entries can be dropped on them, and dragged from one to another.
public partial class ShortcutEditWindow
{
    const float DragIconScale = 1.5f;

    readonly List<PointerHit> hits = [];
    DragEventRedirector[] slots = [];
    ItemIcon? dragIcon;

    static ShortCutManager Bar => ShortCutManager.m_inst!;

    /// <summary>Forwards drag events of a skill button, which does not handle them itself.</summary>
    public sealed class DragEventRedirector : Component, IBeginDrag, IDrag, IEndDrag
    {
        public sealed class DragEvent : GameEvent<DragEventRedirector, PointerEvent>;

        public int index { get; set; }
        public DragEvent _onBeginDrag { get; } = new();
        public DragEvent _onDrag { get; } = new();
        public DragEvent _onEndDrag { get; } = new();

        public void OnBeginDrag(PointerEvent e) => _onBeginDrag.Raise(this, e);
        public void OnDrag(PointerEvent e) => _onDrag.Raise(this, e);
        public void OnEndDrag(PointerEvent e) => _onEndDrag.Raise(this, e);
    }

    protected override void OnUpdate()
    {
        if (dragIcon is not null)
        {
            if (Input.Touches.Count != 1 && !Input.IsHeld(KeyCode.Mouse0))
                DestroyDragIcon();
            return;
        }
        for (var i = 0; i < Bar.slotNum; i++)
        {
            if (TouchButtonManager.Off((int)TouchButtonManager.ButtonType.ShortCut1 + i) || IsNamedByKey(i))
                _onClickShortcut.Raise(i);
        }
        // During a question, the page stays, because the answer belongs to it.
        if (PadInput.GetButtonUp(PadInput.ActionType.ShortCutChange) && !IsForWindow() && CanvasManager.instance.focusedUIPanel == this)
            Bar.ShortCutChange();
    }

    // Pressing the key or gamepad button of a slot chooses that slot. Buttons that also confirm or cancel in this window are left out here.
    static bool IsNamedByKey(int slot) => slot == SlotOfButton() && !IsForWindow();

    static bool IsForWindow() => PadInput.GetButtonUp(PadInput.ActionType.Submit) || PadInput.GetButtonUp(PadInput.ActionType.Cancel);

    /// <summary>Slot whose key or gamepad button is released in this frame, or -1.</summary>
    static int SlotOfButton() =>
        Enumerable.Range(0, Bar.slotNum).FirstOrDefault(slot => PadInput.GetButtonUp(PadInput.ActionType.Fire1 + slot) || IsNumberReleased(slot), -1);

    static bool IsNumberReleased(int slot) =>
        new InputController.InputSource_Key(KeyCode.Alpha1 + slot) is { isUp: true } number && !PadInput.IsAssigned(number.key);

    void TakeSlots()
    {
        if (UIManager.inst.mainUI is not { } screen)
            return;
        screen.UpdateControlScale(Config.MainUIConfig.PadScaleType.Small);
        slots = [.. screen.skillTouchButtons.Select((button, index) =>
        {
            var slot = button.Object.Add<DragEventRedirector>();
            slot.index = index;
            slot._onBeginDrag.Add(OnSlotBeginDrag);
            slot._onDrag.Add((_, e) => MoveDragIcon(e));
            slot._onEndDrag.Add(OnSlotEndDrag);
            return slot;
        })];
        Bar.onUpdateShortCut.Add(OnBarChanged);
    }

    void GiveSlotsBack()
    {
        DestroyDragIcon();
        ShortCutManager.m_inst?.onUpdateShortCut.Remove(OnBarChanged);
        foreach (var slot in slots)
        {
            if (slot.Exists())
                slot.Remove();
        }
        UIManager.inst.mainUI?.UpdateControlScale(SceneManager.inst.mainUIConfig.padScaleType);
    }

    void ShowSlots(bool isShown)
    {
        DestroyDragIcon();
        if (!UIManager.MainUIVisible)
            UIManager.shortcutActive = isShown;
    }

    void OnBarChanged(int page) => DestroyDragIcon();

    void OnBarBeginDrag(ShortcutEditBar bar, PointerEvent e)
    {
        if (bar.data is null || dragIcon is not null)
            return;
        _onClickBar.Raise(bar.data);
        if (selectedBar == bar)
            CreateDragIcon(bar.data.metadata, e);
    }

    void OnSlotBeginDrag(DragEventRedirector slot, PointerEvent e)
    {
        if (dragIcon is not null)
            return;
        _onClickBar.Raise(null);
        var button = Bar.shortcutControllers[slot.index];
        var content = (object?)button.skillItemElement ?? (object?)button.emotionElement ?? button.itemInstance?.element;
        if (content is not null)
            CreateDragIcon(content, e);
    }

    void OnSlotEndDrag(DragEventRedirector slot, PointerEvent e)
    {
        if (dragIcon is null)
            return;
        DestroyDragIcon();
        var target = SlotUnder(e);
        if (target != slot.index)
            _onMoveShortcut.Raise(slot.index, target);
    }

    void DropOnSlots(PointerEvent e)
    {
        if (dragIcon is null)
            return;
        DestroyDragIcon();
        if (SlotUnder(e) is >= 0 and var target)
            _onDropShortcut.Raise(target);
    }

    /// <summary>Slot at the position of the pointer, or -1.</summary>
    int SlotUnder(PointerEvent e)
    {
        hits.Clear();
        CanvasManager.instance.eventSystem.FindHits(e.Position, hits);
        return Array.FindIndex(slots, slot => hits.Exists(hit => hit.Object.GetAbove<DragEventRedirector>() == slot));
    }

    void CreateDragIcon(object? content, PointerEvent e)
    {
        dragIcon = ItemIcon.Create(CanvasManager.instance.GetLayer(CanvasManager.Layer.SceneUI));
        ShortcutEditBar.ShowOn(dragIcon, content);
        dragIcon.Transform.LocalScale = new(DragIconScale);
        dragIcon.GroupState.BlocksInput = false;
        MoveDragIcon(e);
    }

    void MoveDragIcon(PointerEvent e)
    {
        if (dragIcon is { Object: { Parent: { } parent } icon }
            && ScreenSpace.TryGetLocal(parent.Rect, e.Position, parent.GetAbove<Canvas>()!.Camera, out var place))
            icon.Transform.LocalPosition = new(place, 0);
    }

    void DestroyDragIcon()
    {
        if (dragIcon.Exists())
            dragIcon.Object.Destroy();
        dragIcon = null;
    }
}
