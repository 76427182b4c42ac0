namespace ContentTool.Maps;

/// <summary>A result that several maps need and that is computed only once. While one thread waits for it, another one can work.</summary>
sealed class Once<T>(Func<T> make)
{
    readonly Lazy<Task<T>> _task = new(() => Task.Run(make));

    public T Value => _task.Value.GetAwaiter().GetResult();
}
