/// <summary>
/// Lets a comparison delegate serve wherever an IComparer is required.
/// </summary>
public class MyFunctorComparer<T>(Comparison<T?> comparison) : IComparer<T>
{
    public int Compare(T? x, T? y) => comparison(x, y);
}
