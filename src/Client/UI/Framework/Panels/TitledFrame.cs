/// <summary>
/// Leaves out the header of a frame while there is no title, and its message while that is empty. All frames end at the
/// same height, as long as there is room above them: so one answer lies where the last one was.
/// </summary>
public sealed class TitledFrame : Component
{
    /// <summary>From the middle of the screen down to the lower edge, and up to where a tall frame rather keeps to the middle.</summary>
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
        // One that grows upwards from its lower edge stays there.
        var half = Object.Rect.Size.Y / 2;
        var middle = Math.Min(half - Below, Math.Max(Above - half, 0));
        Object.Rect.AnchoredPosition = Object.Rect.AnchoredPosition with { Y = Object.Rect.Pivot.Y > 0 ? middle : 0 };
    }

    // Some dialogs put more below the text, or blocks in its place.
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
