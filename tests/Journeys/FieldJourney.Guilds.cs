// Guilds that exist before a test begins.
public abstract partial class FieldJourney
{
    /// <summary>Founds a guild with the given player as its master, who first gets the required level and gold.</summary>
    protected Guild Found(Player master, string name = "Looms")
    {
        master.Character.Level = Server.Tables.constData.guildCreateNeedLv;
        master.Character.Money += Server.Tables.constData.guildCreateCostMoney;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(master, name));
        return Server.Get<Guilds>().Of(master.Character)!;
    }
}
