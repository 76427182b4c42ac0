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

    [Fact]
    public void VisitedWorldCannotDeleteOwnCache()
    {
        const string file = "http://127.0.0.1/own";
        BundleCache.Store(file, 1, [1]);
        UserFolders.IsVisit = true;
        Server.WebCalls.Replace(ContentFiles.Path + "PlannerSettingEn.xml", _ => WebAnswer.Xml("<PlannerSetting><Version>2.0.0</Version></PlannerSetting>"));
        LogIn();
        Until(() => GameLoop.IsQuitting, "the end");
        UserFolders.IsVisit = false;
        Assert.True(BundleCache.Has(file, 1));
    }
}
