/// <summary>
/// Declares a table without a key type; Create reads nothing and returns false.
/// </summary>
public sealed class WordOKData : DataAbstract<WordOKElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class WordOKElement;
