namespace GELM;

/// <summary>The page with a player's results against others.</summary>
public sealed class ProfileRecordContentView : FrameContentViewAbstract
{
    [field: Bound] public LeagueRecordView leagueRecordView { get; } = null!;
    [field: Bound] public ProfileTrophyCatalogView trophyCatalogView { get; } = null!;
}
