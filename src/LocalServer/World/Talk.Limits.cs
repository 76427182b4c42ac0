namespace LocalServer;

// Limits for chat messages. Clients apply these limits on their own. The server allows a little more, because the delay of messages varies.
public sealed partial class Talk
{
    /// <summary>Number of messages that may be sent at once. After that, one message per second is allowed.</summary>
    const double MostAtOnce = 6;

    const double Slack = 0.8;

    bool MaySpeak(Player player, ChatType type)
    {
        var character = player.Character;
        var rules = Server.Tables.constData;
        var now = Server.Time;
        if (!_listeners.TryGetValue(character.No, out var listener) || listener.Spent > now + MostAtOnce - 1)
            return false;
        if (type == ChatType.SHOUT && (character.Level < rules.shoutNeedPlayerLevel || now < listener.NextShout))
            return false;
        if (type == ChatType.WORLD && (!rules.enableWorldChat || character.Level < rules.worldNeedPlayerLevel || WaitForWorld(character) > 0 && !UseMegaphone(player)))
            return false;
        listener.Spent = Math.Max(listener.Spent, now) + 1;
        if (type == ChatType.SHOUT)
            listener.NextShout = now + rules.shoutInputDelaySeconds * Slack;
        if (type == ChatType.WORLD)
        {
            character.WorldLineEnd = Server.Now.AddSeconds(rules.worldInputDelaySeconds * Slack);
            Server.Characters.Save(character);
        }
        return true;
    }

    // A megaphone item allows a message to all players without waiting, and is used up.
    bool UseMegaphone(Player player) => Server.Items.In((int)InventoryType.BAG, player.Character)
        .Find(item => !item.IsLocked && item.No == Server.Tables.constData.worldChatMegaphoneItemId) is { } megaphone && Server.Database.TryTransact(() =>
    {
        player.Bag.Take(megaphone, 1);
        return true;
    });

    /// <summary>Seconds until a character may write to all players again.</summary>
    int WaitForWorld(Character character) => (int)Math.Ceiling(Math.Max((character.WorldLineEnd - Server.Now).TotalSeconds, 0));
}

public sealed partial class Character
{
    /// <summary>Time from which the character may write to all players again.</summary>
    public DateTimeOffset WorldLineEnd;
}
