/// <summary>A clickable control. It passes itself to its listeners, so that many controls can share one listener.</summary>
public abstract class ButtonControlBase<T> : Component where T : ButtonControlBase<T>
{
    public sealed class ClickEvent : GameEvent<T>;

    [Bound] Button? _button;
    readonly ClickEvent _onClick = new();

    public virtual Button button => _button.Exists() ? _button : _button = Get<Button>()
        ?? throw new InvalidOperationException($"{GetType().Name} on '{Object.Name}' has no button: name one in its template or put one beside it.");

    public virtual ClickEvent onClick => _onClick;

    protected override void OnCreate() => button.OnClick.Add(OnClick);

    protected virtual void OnClick() => onClick.Raise((T)this);
}
