using static LocalServer.Change;
using static LocalServer.Condition;

namespace LocalServer;

// What clients hear of it: always all of it, since what is left out is over for them.
public sealed partial class Afflictions
{
    /// <summary>Tells somebody who sees the owner for the first time.</summary>
    public void Introduce(Session session, double now)
    {
        if (running.Count == 0)
            return;
        session.Send(ConditionNews(now));
        session.Send(ChangeNews(now));
    }

    void Show(string word, double now, bool isOver)
    {
        if (Condition.All.ContainsKey(word))
            owner.Field.Show(owner, owner, ConditionNews(now));
        if (Change.All.ContainsKey(word) || word == Frostbite)
            owner.Field.Show(owner, owner, ChangeNews(now));
        if (owner is not Player player)
            return;
        player.Reckon();
        if (Change.All.GetValueOrDefault(word)?.Icon is { } icon)
            player.Session.Send(new CommandPacket(isOver ? "resetBuff" : Share(word) < 0 ? "setDebuff" : "setBuff", (int)player.Seat, (int)icon));
    }

    CharConditionPacket ConditionNews(double now)
    {
        var news = new CharConditionPacket { seatNo = owner.Seat };
        foreach (var (word, entry) in running)
        {
            if (Condition.All.TryGetValue(word, out var condition))
                condition.Tells(ref news.info, (float)(entry.End - now));
        }
        if (Sealed > 0)
            news.info.restrictSkills = [new() { skillItemNo = Sealed, restTime = (float)(running[SealedSkill].End - now) }];
        return news;
    }

    CharBufPacket ChangeNews(double now)
    {
        var news = new CharBufPacket { seatNo = owner.Seat };
        foreach (var (word, entry) in running)
        {
            if (Change.All.TryGetValue(word, out var change))
                change.Tells?.Invoke(ref news.info, entry.Value / 100, (float)(entry.End - now));
        }
        // Clients know one speed, and frost has a part in it.
        if (running.TryGetValue(Frostbite, out var frost))
            (news.info.speed_val, news.info.speed_restTime) = (SpeedShare, Math.Max(news.info.speed_restTime, (float)(frost.End - now)));
        return news;
    }
}
