namespace LocalServer;

/// <summary>
/// Announces quests that are available for a short time: to all players when they start, and on the first day also to players who log in
/// later.
/// </summary>
public sealed class SuddenQuests : Feature
{
    static readonly TimeSpan News = TimeSpan.FromDays(1);

    readonly HashSet<(int Character, int Quest)> _told = [];
    readonly QuestElement[] _quests;

    public SuddenQuests(Server server) : base(server)
    {
        _quests = [.. server.Tables.questData.FindAll(quest => quest.startDate is not null).OrderBy(quest => quest.startDate)];
        server.World.Due += Tell;
    }

    void Tell()
    {
        var now = Server.EventTime.Now;
        foreach (var quest in _quests.SkipWhile(quest => quest.startDate < now - News).TakeWhile(quest => quest.startDate <= now))
        {
            foreach (var player in Server.World.Players.Where(player => player.IsReady && QuestRules.IsFor(player, quest)))
            {
                if (_told.Add((player.Character.No, quest.questId)))
                    player.Session.SendCommand("syschatlog", "notify_guerrilla_accept", quest.questId);
            }
        }
    }
}
