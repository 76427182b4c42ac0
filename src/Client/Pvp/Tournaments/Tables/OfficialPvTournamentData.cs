/// <summary>Table of the dates of a tournament's final rounds.</summary>
public sealed class OfficialPvTournamentData : DataParseAllDicAbstract<int, OfficialPvTournamentElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, row => row.tournament_no);

    public OfficialPvTournamentElement? Find(int t_no) => FindInternal(t_no);
}

public sealed class OfficialPvTournamentElement : ITableRecord
{
    /// <summary>Start and end of a round in a tournament.</summary>
    public struct TournamentDates
    {
        public DateTime start_dates, end_dates;
    }

    public int tournament_no, wait_time, games_num;

    /// <summary>Final rounds, from the first to the last.</summary>
    public TournamentDates[] tournament_dates = [];

    public void Fields(RecordCodec c)
    {
        c.I32(ref tournament_no, "OfficialPv");
        c.I32(ref wait_time);
        c.Skip(8);
        c.I32(ref games_num);
        tournament_dates = new TournamentDates[games_num];
        var round = 0;
        c.Each(tournament_dates, (c, ref dates) =>
        {
            if (++round == 6)
                c.SkipStr8();
            dates.start_dates = DataAbstract.ParseDateTime_Hyphen(c.Str8("start_dates"), DataAbstract.UnlimitStartDate);
            dates.end_dates = DataAbstract.ParseDateTime_Hyphen(c.Str8("end_dates"), DataAbstract.UnlimitEndDate);
        });
    }
}
