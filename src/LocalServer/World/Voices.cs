namespace LocalServer;

public sealed partial class Account
{
    /// <summary>The things that gave it voices.</summary>
    public List<int> Voices = [];
}

/// <summary>Lends everybody the voices that cost nothing, keeps those that an account has won, and lets those around hear what is said.</summary>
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

    /// <summary>Gives an account the voices that come with a thing. False if it has them already, so that the thing is kept.</summary>
    public bool Learn(Account account, ItemElement thing)
    {
        if (!thing.isVoice || account.Voices.Contains(thing.itemNo))
            return false;
        account.Voices.Add(thing.itemNo);
        Server.Accounts.Save(account);
        return true;
    }
}
