namespace GELM;

/// <summary>What a player has reached against others.</summary>
public sealed class ProfileRecordContentView : FrameContentViewAbstract
{
    [field: Bound] public LeagueRecordView leagueRecordView { get; } = null!;
    [field: Bound] public ProfileTrophyCatalogView trophyCatalogView { get; } = null!;
}
