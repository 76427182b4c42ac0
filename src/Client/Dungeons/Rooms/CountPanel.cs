/// <summary>Panel that shows a number in the current room, such as the remaining time.</summary>
public sealed class CountPanel : Component
{
    [Bound] public Text _countLabel = null!;

    /// <summary>Caption of the number, such as "Starts in".</summary>
    [Bound] public Text? _captionText;
}
