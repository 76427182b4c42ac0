/// <summary>One record a key, all parsed on the first look-up.</summary>
public abstract class DataParseAllDicAbstract<TKey, TVal> : DataParseImmediateDicAbstract<TKey, TVal> where TKey : notnull
{
    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
    }
}
