/// <summary>Table with one record for each key. All records are parsed on the first search.</summary>
public abstract class DataParseAllDicAbstract<TKey, TVal> : DataParseImmediateDicAbstract<TKey, TVal> where TKey : notnull
{
    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
    }
}
