using static InventoryUseResponsePacket;

namespace LocalServer;

public sealed partial class Account
{
    /// <summary>IDs of the items that have unlocked voices for the account.</summary>
    public List<int> Voices = [];
}

/// <summary>Voices of characters. Some are free, others have to be unlocked for an account. Players near the speaker hear them.</summary>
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
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.VOICE, (player, used) => Learn(player.Session.Account!, used.Kind) ? Result.OK : Result.NG_MAX_EXPAND);
    }

    /// <summary>
    /// Unlocks for an account the voices that an item contains. Returns false if they are already unlocked, so that the item is not used
    /// up.
    /// </summary>
    public bool Learn(Account account, ItemElement thing)
    {
        if (!thing.isVoice || account.Voices.Contains(thing.itemNo))
            return false;
        account.Voices.Add(thing.itemNo);
        Server.Accounts.Save(account);
        return true;
    }
}
