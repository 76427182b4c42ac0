/// <summary>An entry in the ranking of a skill battle.</summary>
public sealed class TechBattleRankingCell : Component
{
    public const string Path = "GELM/TechnicalBattle/TechBattleRankingCell";

    [Bound] Text _rankText = null!, _nameText = null!, _scoreText = null!;
    [Bound] Image _checkImage = null!;

    [field: Bound] public Button button { get; } = null!;

    /// <param name="rank">Rank of the entry; 0 for none.</param>
    /// <param name="name">Name of the player or team.</param>
    /// <param name="score">Score as text.</param>
    /// <param name="isOwn">Whether it is the player's own entry.</param>
    public void Show(int rank, string? name, string score, bool isOwn)
    {
        _rankText.Value = rank < 1 ? "-" : $"{rank}";
        _nameText.Value = Markup.Escape(name ?? "");
        _scoreText.Value = score;
        _checkImage.Object.Active = isOwn;
    }
}
