/// <summary>Table of all past, present and future tournaments.</summary>
public sealed class OfficialPvData : DataParseAllDicAbstract<int, OfficialPvElement>
{
    public override bool Create(byte[]? bytes) => Create("OfficialPv", bytes, reader => reader.ReadInt(), ReadElement, row => row.tournament_no);

    public OfficialPvElement? Find(int in_tournament_no) => FindInternal(in_tournament_no) is { isPermitLocale: true } row ? row : null;

    /// <summary>Tournaments about which an NPC with these shop IDs gives information. The ID 0 stands for all tournaments.</summary>
    public OfficialPvElement[] FindAll(IReadOnlyCollection<int> shopNos) => FindAll(shopNos, _ => true);

    public List<OfficialPvElement> FindAfterQualifyingTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) =>
        [.. FindAll(shopNos, row => row.AfterQualifying(dateTime))];

    /// <summary>Tournaments that are currently listed for players. They stay listed for some days after the last battle.</summary>
    public OfficialPvElement[] FindInSessionTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InPostPeriod(dateTime));

    /// <summary>Tournaments that have started and whose last battle is not over yet.</summary>
    public OfficialPvElement[] FindInSessionAllTournament(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InTournament(dateTime));

    public OfficialPvElement[] FindInAfterFinally(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.InAfterFinalselection(dateTime));

    /// <summary>The current tournament of this type, in any language.</summary>
    public OfficialPvElement? FindTournamentInTime(DateTime dateTime, OfficialPvElement.TournamentType tournamentType) =>
        FindInternal(row => row.tournament_type == tournamentType && row.InPostPeriod(dateTime));

    public OfficialPvElement? GetTournamentBeingHeld(DateTime dateTime) => FindInternal(row => row.isPermitLocale && row.IsBeingHeld(dateTime));

    public OfficialPvElement[] GetTournamentsBeingHeld(DateTime dateTime, IReadOnlyCollection<int> shopNos) => FindAll(shopNos, row => row.IsBeingHeld(dateTime));

    /// <summary>Tournaments that are over but still listed, or that are on their last day.</summary>
    public OfficialPvElement[] GetTournamentsGracePeriod(DateTime dateTime) =>
        [.. FindAllInternal(row => row.isPermitLocale && row.finalselection_end_date <= dateTime && row.IsBeingHeld(dateTime))];

    /// <summary>Tournaments whose winners currently wear medals.</summary>
    public OfficialPvElement[] GetTournamentIconPeriod(DateTime dateTime) =>
        [.. FindAllInternal(row => row.isPermitLocale && row.medalShowStart <= dateTime && dateTime <= row.medalShowEnd)];

    OfficialPvElement[] FindAll(IReadOnlyCollection<int> shopNos, Func<OfficialPvElement, bool> match) =>
        [.. FindAllInternal(row => row.isPermitLocale && shopNos.Any(no => no == 0 || no == row.shopNo) && match(row))];
}
