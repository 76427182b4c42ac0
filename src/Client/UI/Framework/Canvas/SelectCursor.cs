/// <summary>The frame around the control that is selected with a pad. It also scrolls that control into view.</summary>
[HookOrder(Late = 910)]
public sealed class SelectCursor : Component
{
    const float RingDistance = 8;

    /// <summary>Height of a list row compared with its control, at most.</summary>
    const float MostOfRow = 3;

    [Bound] float _leapSpeed = 20;
    [Bound] LayoutRect? _ring;

    Selectable? targetSelectable;
    SceneObject? _framed;
    Vector3 cachedPosition;
    Canvas? cachedCanvas;
    ScrollView? cachedScrollView;
    Vector2 destinationPos;

    public float leapSpeed => _leapSpeed;

    public SceneObject? selectObject => targetSelectable.Exists() ? targetSelectable.Object : null;

    /// <summary>Centre of the marked control on the screen. The value is kept after the control has disappeared.</summary>
    public Vector2 targetCenter { get; private set; }

    public bool isActive => targetSelectable.Exists() && targetSelectable.IsActive && targetSelectable.IsInteractable;

    public static SelectCursor Create()
    {
        var cursor = UIUtil.CreateUI<SelectCursor>("GELM/Common/SelectCursor", CanvasManager.Layer.TapEffect);
        cursor.Object.Active = false;
        return cursor;
    }

    public void SetTarget(SceneObject? obj)
    {
        targetSelectable = obj.Exists() ? obj.Get<Selectable>() : null;
        if (!isActive)
        {
            Object.Active = false;
            return;
        }
        // Frames the whole box of a text of many lines, not only the lines that it has so far.
        _framed = obj!.GetAbove<ScrollableInputField>() is not null && obj.GetAbove<FlexibleInputField>() is { } box ? box.Object : obj;
        cachedCanvas = obj.GetAbove<Canvas>();
        FitTarget(_framed);
        // Moves the cursor smoothly from control to control. After it was hidden, it appears at its new position at once.
        if (!Object.Active)
            Object.Rect.AnchoredPosition = destinationPos;
        Object.Active = true;
    }

    /// <summary>Places the cursor at the lower left part of the control, within the edges of the screen.</summary>
    public void FitTarget(SceneObject obj)
    {
        cachedPosition = obj.Transform.Position;
        // Looked up each time, because a row can move to another list while it is selected.
        cachedScrollView = (obj == selectObject ? obj : obj.Parent)?.GetAbove<ScrollView>();
        var camera = cachedCanvas?.Camera;
        var (corner0, corner2) = ScreenSpace.AreaOf(obj.Rect, camera);
        targetCenter = (corner0 + corner2) / 2;
        var size = corner2 - corner0;
        var margin = 0.8f * CanvasManager.instance.canvasToScreenScale * Object.Rect.SizeDelta;
        var inset = new Vector2(0.2f, 0.3f) * size;
        var at = Vector2.Min(Vector2.Max(corner0 + inset, margin), corner2 - inset);
        ScreenSpace.TryGetLocal(Object.Rect.Parent!, at, null, out destinationPos);
        SurroundTarget(camera, corner0, corner2);
        (corner0, corner2) = ScreenSpace.AreaOf(RowOf(obj, cachedScrollView).Rect, camera);
        ScrollTarget(camera, corner0, corner2);
    }

    /// <summary>Scrolls the list that contains a control just far enough to make the control's row visible.</summary>
    public static void Reveal(SceneObject control)
    {
        var list = control.GetAbove<ScrollView>();
        var camera = control.GetAbove<Canvas>()?.Camera;
        var (corner0, corner2) = ScreenSpace.AreaOf(RowOf(control, list).Rect, camera);
        Scroll(list, camera, corner0, corner2);
    }

    // Row of a list that contains a control, such as a slider with its name. A large block of a page is no row.
    static SceneObject RowOf(SceneObject control, ScrollView? list)
    {
        if (!list.Exists())
            return control;
        var row = control;
        while (row.Parent is { } parent && parent != list.Object)
        {
            if (parent.Rect == list.Content)
                return row.Rect.Height <= MostOfRow * control.Rect.Height ? row : control;
            row = parent;
        }
        return control;
    }

    protected override void OnLateUpdate()
    {
        if (!isActive)
        {
            Object.Active = false;
            return;
        }
        // Hides the cursor while a scene or a window fades, because the cursor is drawn above them. At other times, the cursor is as
        // transparent as the selected control.
        Object.GroupState.Alpha = FadeView.instance.isIdle && !CanvasManager.instance.isFrontFading ? Engine.GroupState.AlphaOf(targetSelectable!.Object) : 0;
        if (Vector3.DistanceSquared(_framed!.Transform.Position, cachedPosition) >= 1e-10f)
            FitTarget(_framed);
        var rect = Object.Rect;
        rect.AnchoredPosition = Vector2.Lerp(rect.AnchoredPosition, destinationPos, Math.Clamp(_leapSpeed * (float)Clock.Delta, 0, 1));
    }

    void SurroundTarget(Camera? camera, Vector2 corner0, Vector2 corner2)
    {
        if (_ring is null)
            return;
        // If the control is larger than the visible part of its list, frames only the visible part.
        if (cachedScrollView.Exists() && targetSelectable != cachedScrollView.VerticalBar && targetSelectable != cachedScrollView.HorizontalBar)
        {
            var (view0, view2) = ScreenSpace.AreaOf(cachedScrollView.View, camera);
            corner0 = Vector2.Clamp(corner0, view0, view2);
            corner2 = Vector2.Clamp(corner2, view0, view2);
        }
        ScreenSpace.TryGetLocal(Object.Rect.Parent!, (corner0 + corner2) / 2, null, out var center);
        _ring.AnchoredPosition = center - destinationPos;
        _ring.SizeDelta = (corner2 - corner0) * CanvasManager.instance.screenToCanvasScale + new Vector2(2 * RingDistance);
    }

    /// <summary>Scrolls just far enough to make the control visible. A control that fills the whole view is not scrolled.</summary>
    public void ScrollTarget(Camera? camera, Vector2 corner0, Vector2 corner2) => Scroll(cachedScrollView, camera, corner0, corner2);

    static void Scroll(ScrollView? list, Camera? camera, Vector2 corner0, Vector2 corner2)
    {
        if (!list.Exists() || list.Content is not { } content)
            return;
        var view = list.View;
        var (view0, view2) = ScreenSpace.AreaOf(view, camera);
        var hidden = (content.Size() - view.Size()) * CanvasManager.instance.canvasToScreenScale;
        if (list.Horizontal && Missing(0) is not 0 and var across)
            list.HorizontalNormalizedPosition += across / hidden.X;
        if (list.Vertical && Missing(1) is not 0 and var up)
            list.VerticalNormalizedPosition += up / hidden.Y;

        float Missing(int axis)
        {
            if (hidden[axis] <= 0 || corner0[axis] <= view0[axis] && corner2[axis] >= view2[axis])
                return 0;
            return Math.Min(corner0[axis] - view0[axis], 0) is < 0 and var below ? below : Math.Max(corner2[axis] - view2[axis], 0);
        }
    }
}
