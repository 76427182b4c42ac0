/// <summary>A guest plays in the world of another player, who may have changed the server.</summary>
public sealed class VisitTests : FieldJourney
{
    [Fact]
    public void GuestWhoReachesAnotherHostIsAskedToRestart()
    {
        EnterField();
        // In the other host's world, the same key belongs to another account.
        Server.Database.Run("DELETE FROM secrets");
        BeginServerAnew();
        Until(() => GameLoop.IsQuitting, "the end");
        Assert.Equal([StringTable.SystemUI8, StringTable.GetStringTable(StringTable.TableData.TitleUI20)], Messages);
    }
}
