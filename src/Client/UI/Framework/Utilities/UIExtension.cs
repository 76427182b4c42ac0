using System.Collections;

public static class UIExtension
{
    extension(SceneObject obj)
    {
        public Engine.GroupState GroupState => obj.GetOrAdd<Engine.GroupState>();
        public Engine.LayoutRect LayoutRect => obj.Rect;
    }

    extension(Component component)
    {
        public Engine.GroupState GroupState => component.Object.GetOrAdd<Engine.GroupState>();
        public Engine.LayoutRect LayoutRect => component.Object.Rect;
    }

    public static T GetOrAddComponent<T>(this SceneObject obj) where T : Component, new() => obj.GetOrAdd<T>();

    public static T GetOrAddComponent<T>(this Component component) where T : Component, new() => component.Object.GetOrAdd<T>();

    /// <summary>
    /// Copies an inactive template and activates the copy. The copy is placed beside the template, or below the given parent.
    /// </summary>
    public static T AddCopy<T>(this T pattern, SceneObject? parent = null) where T : Component => pattern.Object.AddCopy(parent).Get<T>()!;

    public static SceneObject AddCopy(this SceneObject pattern, SceneObject? parent = null)
    {
        var copy = pattern.Clone(parent ?? pattern.Parent);
        copy.Active = true;
        return copy;
    }

    /// <summary>Destroys all copies that AddCopy has created below an object. The inactive templates stay.</summary>
    public static void ClearCopies(this SceneObject parent)
    {
        foreach (var copy in parent.Children.Where(child => child.Active).ToArray())
            copy.Destroy();
    }

    /// <summary>Size of the rectangle in its parent, including its own scale. The scale of a canvas is ignored.</summary>
    public static Vector2 Size(this Engine.LayoutRect rect)
    {
        var scale = rect.Object.Get<Canvas>() is null ? rect.LocalScale : Vector3.One;
        return rect.Size * new Vector2(scale.X, scale.Y);
    }

    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Alpha = alpha;

    public static void SetSizeDeltaX(this Engine.LayoutRect rect, float value) => rect.SizeDelta = rect.SizeDelta with { X = value };
    public static void SetSizeDeltaY(this Engine.LayoutRect rect, float value) => rect.SizeDelta = rect.SizeDelta with { Y = value };
    public static void SetAnchorMinX(this Engine.LayoutRect rect, float value) => rect.AnchorMin = rect.AnchorMin with { X = value };
    public static void SetAnchorMaxX(this Engine.LayoutRect rect, float value) => rect.AnchorMax = rect.AnchorMax with { X = value };
    public static void SetAnchoredPosX(this Engine.LayoutRect rect, float value) => rect.AnchoredPosition = rect.AnchoredPosition with { X = value };

    public static TaskHandle DoNextFrame(this Component behaviour, Action action) => behaviour.StartTask(After(null, action));

    public static TaskHandle DoEndOfFrame(this Component behaviour, Action action) => behaviour.StartTask(After(EndOfFrame.Wait, action));

    /// <summary>
    /// Makes a row selectable in its list, in which only one row can be selected at a time. The list needs a toggle group.
    /// </summary>
    /// <param name="row">Row of the list.</param>
    /// <param name="list">List to which the row belongs.</param>
    /// <param name="onChosen">Shows the row's details.</param>
    /// <param name="next">
    /// Button that acts on the chosen row. If it is given, selecting a row with keys or pad chooses it, and the confirm key leads to the button.
    /// </param>
    public static void MakeChoice(this Toggle row, ScrollView list, Action onChosen, Selectable? next = null)
    {
        // Lets keys and pad skip the scroll bar, because the list scrolls automatically when a row is selected.
        list.VerticalBar?.Navigation.Mode = NavigationMode.None;
        row.Group = list.Get<ToggleGroup>();
        if (next is not null)
            row.GetOrAddComponent<PressedByFocus>().next = next;
        row.OnValueChanged.Clear();
        row.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                onChosen();
        });
    }

    /// <summary>Passes an event to the handlers of all parents as well, although the object itself has handled it.</summary>
    public static void DoParentEventSystemHandler<T>(this Transform transform, Action<T> action) where T : class
    {
        for (var above = transform.Object.Parent; above is not null; above = above.Parent)
        {
            foreach (var component in above.Components.ToArray())
            {
                if (component is T handler && component.IsActive)
                    action(handler);
            }
        }
    }

    static IEnumerator After(IWait? wait, Action action)
    {
        yield return wait;
        action();
    }
}
