// Guilds that are there before a journey begins.
public abstract partial class FieldJourney
{
    /// <summary>Lets somebody found a guild who can afford it.</summary>
    protected Guild Found(Player master, string name = "Looms")
    {
        master.Character.Level = Server.Tables.constData.guildCreateNeedLv;
        master.Character.Money += Server.Tables.constData.guildCreateCostMoney;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(master, name));
        return Server.Get<Guilds>().Of(master.Character)!;
    }
}
