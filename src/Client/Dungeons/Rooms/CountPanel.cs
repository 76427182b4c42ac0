/// <summary>A number of a room, such as the time that is left.</summary>
public sealed class CountPanel : Component
{
    [Bound] public Text _countLabel = null!;

    /// <summary>What a time counts to.</summary>
    [Bound] public Text? _captionText;
}
