public sealed class PvpCountResultRequest : EmptyRequestPacket;

/// <summary>Total numbers of battles that the character has fought, won and lost.</summary>
public sealed class PvpCountResultResponse : ResponsePacket
{
    public ServerApiResult result;
    public PvpCountResultScore total_score;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref total_score.total_play);
        c.I32(ref total_score.day_play);
        c.I32(ref total_score.win);
        c.I32(ref total_score.lose);
        c.I32(ref total_score.draw);
        c.I32(ref total_score.kill);
        c.I32(ref total_score.death);
    }
}

public struct PvpCountResultScore
{
    public int total_play, day_play, win, lose, draw, kill, death;

    public override readonly string ToString() =>
        $"total_play:{total_play} day_play:{day_play}\n win:{win} lose:{lose} draw:{draw}\nkill:{kill} death:{death}";
}
