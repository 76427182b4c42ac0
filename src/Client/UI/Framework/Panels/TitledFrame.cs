/// <summary>
/// Hides the header of a dialog if there is no title, and the message area if there is no message. All dialogs have their lower edge at the
/// same height if there is enough space above, so that the buttons of successive dialogs are at the same position.
/// </summary>
public sealed class TitledFrame : Component
{
    /// <summary>
    /// Distance from the centre of the screen down to the common lower edge of all dialogs; distance up to the height from which a tall
    /// dialog is centred instead.
    /// </summary>
    const float Below = 210, Above = 390;

    [Bound] Text _titleText = null!;
    [Bound] SceneObject _header = null!;
    [Bound] Text? _messageText;
    SceneObject? _message;

    protected override void OnCreate() => _message = _messageText?.Object.GetAbove<ScrollFitter>()?.Object;

    protected override void OnLateUpdate()
    {
        _header.Active = _titleText.Value.Length > 0;
        _message?.Active = HasMessage();
        // Does not move frames whose pivot is at the bottom, because they grow upwards.
        var half = Object.Rect.Size.Y / 2;
        var middle = Math.Min(half - Below, Math.Max(Above - half, 0));
        Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { Y = Object.Rect.Pivot.Y > 0 ? middle : 0 };
    }

    // Whether the message area has any visible content. The message itself may be empty while other parts of the area are in use.
    bool HasMessage()
    {
        var parts = _messageText!.Object.Parent!.Children;
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i].Active && parts[i].Get<Text>() is not { Value.Length: 0 })
                return true;
        }
        return false;
    }
}
