/// <summary>Panel with a number of the current room, such as the remaining time.</summary>
public sealed class CountPanel : Component
{
    [Bound] public Text _countLabel = null!;

    /// <summary>Caption that says what the number means, such as the time until the start.</summary>
    [Bound] public Text? _captionText;
}
