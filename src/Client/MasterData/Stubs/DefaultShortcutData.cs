/// <summary>
/// Loads no shortcuts: Create ignores the bytes and returns false.
/// </summary>
public sealed class DefaultShortcutData : DataAbstract<DefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DefaultShortcutElement;
