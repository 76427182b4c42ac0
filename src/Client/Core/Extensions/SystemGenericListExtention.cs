/// <summary>
/// Hands back the same list as a sequence without copying, so changing the list during a foreach
/// makes the enumerator throw.
/// </summary>
public static class SystemGenericListExtention
{
    public static IEnumerable<T> GetEnumerable<T>(this List<T> list) => list;
}
