/// <summary>Table with several records for each key. All records are parsed on the first search.</summary>
public abstract class DataParseAllListAbstract<TKey, TVal> : DataParseImmediateListAbstract<TKey, TVal> where TKey : notnull
{
    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
    }
}
