/// <summary>
/// Tests which jobs a character may change to, by rank alone and through the list an NPC offers.
/// The constructor writes a small job tree into the shared job table, and Dispose clears it again.
/// The tree has two lines that start from Novice, so the cases can show when a job of the other
/// line is offered.
/// </summary>
public sealed class JobChangeUtilTests : GameTest
{
    const int Novice = 1, Blade = 11, Knight = 12, Warden = 15, Mage = 21, Sage = 22, Legend = 70;

    public JobChangeUtilTests() => Fill(
        Job(Novice, 0, 0, 0), Job(Blade, 1, 1, Novice), Job(Knight, 2, 1, Blade), Job(Warden, 5, 1, Knight),
        Job(Mage, 1, 2, Novice), Job(Sage, 2, 2, Mage), Job(Legend, 7, 3, 0), Job(255, 1, 9, 0));

    public override void Dispose()
    {
        base.Dispose();
        GlobalResources.instance.jobData.Clear();
    }

    static JobElement Job(int id, int rank, int line, int former) => new() { id = id, jobRank = rank, jobGroupNo = line, formerJobId = former };

    /// <summary>
    /// Passes each job through its own Fields method to make the row, so the bytes have the layout
    /// the table reads back.
    /// </summary>
    static void Fill(params JobElement[] jobs)
    {
        var table = GlobalResources.instance.jobData;
        table.Create(TableFile.Write([.. jobs.Select(job =>
        {
            using var writer = new BinaryStreamWriter();
            job.Fields(new RecordWriter(table, writer));
            return writer.ToBytes();
        })]));
    }

    /// <summary>
    /// Ranks up to 4 may go to any rank from 1 to 7, even a lower one. From rank 5 only higher
    /// ranks remain, and 7 has none.
    /// </summary>
    [Theory]
    [InlineData(4, "1 2 3 4 5 6 7")]
    [InlineData(5, "6 7")]
    [InlineData(7, "")]
    public void HighRankedJobCanOnlyChangeToHigherRanks(int current, string targets) =>
        Assert.Equal(targets, string.Join(' ', Enumerable.Range(0, 10).Where(target => JobChangeUtil.CheckJobRankChange(current, target))));

    /// <summary>
    /// With released jobs, Blade is offered its own line and Legend in descending order, but not
    /// Mage or Sage. Warden has rank 5, so the lower Knight and Blade drop out. Job 255 has no
    /// former job and is not offered in these cases. For the rank-change NPC, Sage of the other
    /// line appears at level 5 but not at level 6.
    /// </summary>
    [Theory]
    [InlineData(Novice, 5, false, true, NPCType.JobChange, "", "11 21")]
    [InlineData(Blade, 20, false, false, NPCType.JobChange, "", "11")]
    [InlineData(Blade, 20, true, false, NPCType.JobChange, "", "70 15 12 11")]
    [InlineData(Warden, 20, true, false, NPCType.JobChange, "", "70 15")]
    [InlineData(Blade, 5, false, false, NPCType.JobChange, "2", "12")]
    [InlineData(Blade, 5, false, false, NPCType.JobChangeRank, "2", "12 22")]
    [InlineData(Blade, 6, false, false, NPCType.JobChangeRank, "2", "12")]
    public void JobChangeOffersOnlyAvailableJobs(int current, int level, bool isReleased, bool isReChange, NPCType kind, string ranks, string offered)
    {
        var npc = new NPCElement { npcType = kind };
        // Empty parts are removed because an NPC without ranks is given as an empty text, which
        // int.Parse would reject.
        npc.shopNos.AddRange(ranks.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse));
        var jobs = JobChangeUtil.SearchShowJob(npc, GlobalResources.instance.jobData.FindByJobID(current)!, level, isReleased, isReChange);
        Assert.Equal(offered, string.Join(' ', jobs.Select(job => job.id)));
    }
}
