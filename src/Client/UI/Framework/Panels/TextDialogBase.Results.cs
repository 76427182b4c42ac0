/// <summary>
/// Gives text dialogs a typed result of one to four values. A subclass calls Answer with the
/// values, and the lambda built there goes to the inherited Answer, which decides when it runs.
/// resultAction is looked up only when the lambda runs, so a handler set until then is used, and
/// null means that nothing is reported.
/// </summary>
public abstract class TextDialogBase<T> : TextDialogBase
{
    public virtual Action<T>? resultAction { get; set; }

    protected void Answer(T result) => Answer(() => resultAction?.Invoke(result));
}

public abstract class TextDialogBase<T1, T2> : TextDialogBase
{
    public virtual Action<T1, T2>? resultAction { get; set; }

    protected void Answer(T1 first, T2 second) => Answer(() => resultAction?.Invoke(first, second));
}

public abstract class TextDialogBase<T1, T2, T3> : TextDialogBase
{
    public virtual Action<T1, T2, T3>? resultAction { get; set; }

    protected void Answer(T1 first, T2 second, T3 third) => Answer(() => resultAction?.Invoke(first, second, third));
}

public abstract class TextDialogBase<T1, T2, T3, T4> : TextDialogBase
{
    public virtual Action<T1, T2, T3, T4>? resultAction { get; set; }

    protected void Answer(T1 first, T2 second, T3 third, T4 fourth) => Answer(() => resultAction?.Invoke(first, second, third, fourth));
}
