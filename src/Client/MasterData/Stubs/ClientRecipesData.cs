/// <summary>
/// Loads no recipes, because Create returns false without reading the bytes.
/// </summary>
public sealed class ClientRecipesData : DataParseAllDicAbstract<int, ClientRecipesElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ClientRecipesElement;
