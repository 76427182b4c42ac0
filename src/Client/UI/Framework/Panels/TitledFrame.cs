/// <summary>
/// Hides the header of a dialog without a title, and the message area without a message. All dialogs end at the same height if there is
/// enough space above, so that the buttons of successive dialogs lie in the same place.
/// </summary>
public sealed class TitledFrame : Component
{
    /// <summary>
    /// Distances from the middle of the screen: down to the common lower edge of the dialogs, and up to the height at which tall dialogs
    /// are centred instead.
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
        // Frames whose pivot is at the bottom stay where they are, since they grow upwards.
        var half = Object.Rect.Size.Y / 2;
        var middle = Math.Min(half - Below, Math.Max(Above - half, 0));
        Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { Y = Object.Rect.Pivot.Y > 0 ? middle : 0 };
    }

    // The message itself may be empty while the dialog has other content in its place or below it.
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
