namespace GELM;

/// <summary>An item's picture with a number below it.</summary>
public sealed class GuildItemCount : Component
{
    [Bound] ItemIcon icon = null!;
    [Bound] Text count = null!;

    /// <param name="iconPath">Name of the picture in the atlas of items.</param>
    /// <param name="text">Number of items, or the value that each of them adds.</param>
    public void Show(string iconPath, string text)
    {
        icon.SetIcon(iconPath);
        icon.SetFrame(isAvatar: false);
        count.Value = text;
    }
}
