/// <summary>The tournaments that were, are and will be held.</summary>
public sealed class OfficialPvData : DataParseAllDicAbstract<int, OfficialPvElement>
{
    public override bool Create(byte[]? bytes) => Create("OfficialPv", bytes, reader => reader.ReadInt(), ReadElement, row => row.tournament_no);

    public OfficialPvElement? Find(int in_tournament_no) => FindInternal(in_tournament_no) is { isPermitLocale: true } row ? row : null;

    /// <summary>What somebody with these shop numbers tells of. One who has the number 0 knows all of them.</summary>
    public OfficialPvElement[] FindAll(IReadOnlyCollection<int> shopNos) => FindAll(shopNos, _ => true);

    public List<OfficialPvElement> FindAfterQualifyingTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) =>
        [.. FindAll(shopNos, row => row.AfterQualifying(dateTime))];

    /// <summary>Those of which players are told now, up to some days after the last battle.</summary>
    public OfficialPvElement[] FindInSessionTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InPostPeriod(dateTime));

    /// <summary>Those that have begun, and whose last battle is still to come.</summary>
    public OfficialPvElement[] FindInSessionAllTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InTournament(dateTime));

    public OfficialPvElement[] FindInAfterFinally(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InAfterFinalselection(dateTime));

    /// <summary>The one of a kind that runs now, in whatever language.</summary>
    public OfficialPvElement? FindTournamentInTime(DateTime dateTime, OfficialPvElement.TournamentType tournamentType) =>
        FindInternal(row => row.tournament_type == tournamentType && row.InPostPeriod(dateTime));

    public OfficialPvElement? GetTournamentBeingHeld(DateTime dateTime) => FindInternal(row => row.isPermitLocale && row.IsBeingHeld(dateTime));

    public OfficialPvElement[] GetTournamentsBeingHeld(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.IsBeingHeld(dateTime));

    /// <summary>Those that are over, or have come to their last day.</summary>
    public OfficialPvElement[] GetTournamentsGracePeriod(DateTime dateTime) =>
        [.. FindAllInternal(row => row.isPermitLocale && row.finalselection_end_date <= dateTime && row.IsBeingHeld(dateTime))];

    /// <summary>Those whose best wear their medals now.</summary>
    public OfficialPvElement[] GetTournamentIconPeriod(DateTime dateTime) =>
        [.. FindAllInternal(row => row.isPermitLocale && row.medalShowStart <= dateTime && dateTime <= row.medalShowEnd)];

    OfficialPvElement[] FindAll(IReadOnlyCollection<int> shopNos, Func<OfficialPvElement, bool> match) =>
        [.. FindAllInternal(row => row.isPermitLocale && shopNos.Any(no => no == 0 || no == row.shopNo) && match(row))];
}
