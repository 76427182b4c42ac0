namespace GELM;

/// <summary>The picture of a thing with a number below it.</summary>
public sealed class GuildItemCount : Component
{
    [Bound] ItemIcon icon = null!;
    [Bound] Text count = null!;

    /// <param name="iconPath">The picture's name among those of items.</param>
    /// <param name="text">How many there are, or what each of them adds.</param>
    public void Show(string iconPath, string text)
    {
        icon.SetIcon(iconPath);
        icon.SetFrame(isAvatar: false);
        count.Value = text;
    }
}
