// Guilds that exist before a journey begins.
public abstract partial class FieldJourney
{
    /// <summary>Founds a guild with a player as its master, who gets the level and the gold for it first.</summary>
    protected Guild Found(Player master, string name = "Looms")
    {
        master.Character.Level = Server.Tables.constData.guildCreateNeedLv;
        master.Character.Money += Server.Tables.constData.guildCreateCostMoney;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(master, name));
        return Server.Get<Guilds>().Of(master.Character)!;
    }
}
