/// <summary>Table of all past, present and future cups.</summary>
public sealed class OfficialPvData : DataParseAllDicAbstract<int, OfficialPvElement>
{
    public override bool Create(byte[]? bytes) => Create("OfficialPv", bytes, reader => reader.ReadInt(), ReadElement, row => row.tournament_no);

    public OfficialPvElement? Find(int in_tournament_no) => FindInternal(in_tournament_no) is { isPermitLocale: true } row ? row : null;

    /// <summary>Cups that a person with these shop numbers tells about. The number 0 stands for all cups.</summary>
    public OfficialPvElement[] FindAll(IReadOnlyCollection<int> shopNos) => FindAll(shopNos, _ => true);

    public List<OfficialPvElement> FindAfterQualifyingTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) =>
        [.. FindAll(shopNos, row => row.AfterQualifying(dateTime))];

    /// <summary>Cups that players are told about now, until some days after the last battle.</summary>
    public OfficialPvElement[] FindInSessionTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InPostPeriod(dateTime));

    /// <summary>Cups that have begun and whose last battle is still to come.</summary>
    public OfficialPvElement[] FindInSessionAllTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InTournament(dateTime));

    public OfficialPvElement[] FindInAfterFinally(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InAfterFinalselection(dateTime));

    /// <summary>The current cup of this type, in any language.</summary>
    public OfficialPvElement? FindTournamentInTime(DateTime dateTime, OfficialPvElement.TournamentType tournamentType) =>
        FindInternal(row => row.tournament_type == tournamentType && row.InPostPeriod(dateTime));

    public OfficialPvElement? GetTournamentBeingHeld(DateTime dateTime) => FindInternal(row => row.isPermitLocale && row.IsBeingHeld(dateTime));

    public OfficialPvElement[] GetTournamentsBeingHeld(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.IsBeingHeld(dateTime));

    /// <summary>Cups that are over or on their last day.</summary>
    public OfficialPvElement[] GetTournamentsGracePeriod(DateTime dateTime) =>
        [.. FindAllInternal(row => row.isPermitLocale && row.finalselection_end_date <= dateTime && row.IsBeingHeld(dateTime))];

    /// <summary>Cups whose winners wear medals now.</summary>
    public OfficialPvElement[] GetTournamentIconPeriod(DateTime dateTime) =>
        [.. FindAllInternal(row => row.isPermitLocale && row.medalShowStart <= dateTime && dateTime <= row.medalShowEnd)];

    OfficialPvElement[] FindAll(IReadOnlyCollection<int> shopNos, Func<OfficialPvElement, bool> match) =>
        [.. FindAllInternal(row => row.isPermitLocale && shopNos.Any(no => no == 0 || no == row.shopNo) && match(row))];
}
