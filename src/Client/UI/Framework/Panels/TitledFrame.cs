/// <summary>Leaves out the header of a frame while there is no title, and its message while that is empty.</summary>
public sealed class TitledFrame : Component
{
    [Bound] Text _titleText = null!;
    [Bound] SceneObject _header = null!;
    [Bound] Text? _messageText;
    SceneObject? _message;

    protected override void OnCreate() => _message = _messageText?.Object.GetAbove<ScrollFitter>()?.Object;

    protected override void OnLateUpdate()
    {
        _header.Active = _titleText.Value.Length > 0;
        _message?.Active = HasMessage();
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
