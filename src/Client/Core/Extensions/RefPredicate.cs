/// <summary>
/// Tests an element by reference, which also lets the predicate replace it.
/// </summary>
public delegate bool RefPredicate<T>(ref T element);
