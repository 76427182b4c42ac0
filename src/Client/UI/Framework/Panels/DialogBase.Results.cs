/// <summary>
/// Lets a dialog report one to four typed values to its caller. A subclass calls Answer with the
/// values, which wraps resultAction in a lambda for the Answer of DialogBase; that runs it for the
/// first answer only and then closes the dialog. resultAction is read at that moment, so it must be
/// set before; if it is null, the dialog just closes.
/// </summary>
public abstract class DialogBase<T> : DialogBase
{
    public virtual Action<T>? resultAction { get; set; }

    protected void Answer(T result) => Answer(() => resultAction?.Invoke(result));
}

public abstract class DialogBase<T1, T2> : DialogBase
{
    public virtual Action<T1, T2>? resultAction { get; set; }

    protected void Answer(T1 first, T2 second) => Answer(() => resultAction?.Invoke(first, second));
}

public abstract class DialogBase<T1, T2, T3> : DialogBase
{
    public virtual Action<T1, T2, T3>? resultAction { get; set; }

    protected void Answer(T1 first, T2 second, T3 third) => Answer(() => resultAction?.Invoke(first, second, third));
}

public abstract class DialogBase<T1, T2, T3, T4> : DialogBase
{
    public virtual Action<T1, T2, T3, T4>? resultAction { get; set; }

    protected void Answer(T1 first, T2 second, T3 third, T4 fourth) => Answer(() => resultAction?.Invoke(first, second, third, fourth));
}
