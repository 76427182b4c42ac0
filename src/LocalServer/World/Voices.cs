namespace LocalServer;

public sealed partial class Account
{
    /// <summary>Items from which the account has got voices.</summary>
    public List<int> Voices = [];
}

/// <summary>Voices of characters. Some are free for everybody, others are won by an account. Players near the speaker hear them.</summary>
public sealed class Voices : Feature
{
    public Voices(Server server) : base(server)
    {
        On<AccountVoiceListRequestPacket>((session, _) => session.Send(new AccountVoiceListResponsePacket
        {
            voice_id = [.. server.Tables.voiceData.values.Where(voice => voice.itemNumber < 1 || session.Account?.Voices.Contains(voice.itemNumber) is true)
                .Select(voice => voice.voiceId)],
        }));
        OnPlayerNotice("PlayVoice", (player, args) =>
        {
            if (args.Int(0) is > 0 and var voice)
                player.Field.Tell(player, new CommandPacket("PlayVoice", (int)player.Seat, voice));
        });
    }

    /// <summary>Gives an account the voices of an item. Returns false if it has them already, so that the item is not used up.</summary>
    public bool Learn(Account account, ItemElement thing)
    {
        if (!thing.isVoice || account.Voices.Contains(thing.itemNo))
            return false;
        account.Voices.Add(thing.itemNo);
        Server.Accounts.Save(account);
        return true;
    }
}
