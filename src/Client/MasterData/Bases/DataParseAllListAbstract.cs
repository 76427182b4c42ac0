/// <summary>A list of records a key, all parsed on the first look-up.</summary>
public abstract class DataParseAllListAbstract<TKey, TVal> : DataParseImmediateListAbstract<TKey, TVal> where TKey : notnull
{
    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
    }
}
