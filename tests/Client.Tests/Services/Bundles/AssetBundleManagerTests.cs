using static AssetBundleManager;

public sealed class AssetBundleManagerTests : BundlesTest
{
    [Fact]
    public void BundleListEndsAtEmptyLine()
    {
        Begin("anything\na.kiln3d,12\nb.kiln3d,13,x,34\n,1\nc.kiln3d,v2\na.kiln3d,14,,z\n\nd.kiln3d,1");
        Assert.Equal(new(14, 0), Manager.GetBundleInfo("a.kiln3d"));
        Assert.Equal(new(13, 34), Manager.GetBundleInfo("b.kiln3d"));
        Assert.False(Manager.ContainsKeyVersionTable("c.kiln3d") || Manager.ContainsKeyVersionTable("d.kiln3d"));
        Assert.True(isInitialized);
    }

    [Theory]
    [InlineData("no version", 1)]
    [InlineData("too long,1", 16 << 20)]
    public void UnusableBundleListIsRefusedAndOldOneStaysInUse(string last, int length)
    {
        Put("npc/tree");
        Begin();
        Begin("header\nnpc/bush.kiln3d,1\n" + last.PadLeft(length, 'x'));
        Assert.True(Manager.ContainsKeyVersionTable("npc/tree.kiln3d"));
        Assert.False(Manager.ContainsKeyVersionTable("npc/bush.kiln3d"));
    }

    [Fact]
    public void AssetBundleIsDownloadedOncePerVersion()
    {
        Put("npc/tree");
        Begin();
        Assert.False(Manager.CheckExistAtLocal("npc/tree"));
        var (error, tree) = Load("npc/tree_low");
        Assert.Null(error);
        Assert.Equal("tree", tree!.Name);
        Assert.False(((SceneObject)tree).ActiveInHierarchy);
        Assert.Same(tree, Load("npc/tree").Asset);
        Assert.Null(Manager.FindMemoryCache("npc/tree"));

        Restart();
        Begin();
        Assert.True(Manager.CheckExistAtLocal("npc/tree"));
        Assert.Equal("tree", Load("npc/tree").Asset!.Name);
        Assert.Empty(Server.Requests);

        Restart();
        Put("npc/tree", version: 2);
        Begin();
        Load("npc/tree");
        Assert.Single(Server.Requests);
    }

    [Fact]
    public void EachVisitedWorldHasItsOwnBundles()
    {
        Put("npc/tree");
        foreach (var (account, isThere) in new[] { ("", false), ("A", false), ("B", false), ("A", true), ("", true) })
        {
            (UserFolders.IsVisit, UserFolders.VisitedAccount) = (account.Length > 0, account);
            Restart();
            Begin();
            Assert.Equal(isThere, Manager.CheckExistAtLocal("npc/tree"));
            Load("npc/tree");
        }
        CommonUtil.CleanCache();
        Assert.False(BundleCache.Has(Address + "npc/tree.kiln3d", 1));
        Assert.False(Directory.Exists(UserFolders.Visits));
    }

    [Fact]
    public void VisitedWorldNeitherPushesOutOwnBundlesNorFillsDisk()
    {
        var most = BundleCache.MostBytes;
        try
        {
            BundleCache.MostBytes = 1_000_000;
            BundleCache.Store(Address + "own", 1, new byte[900_000]);
            UserFolders.IsVisit = true;
            foreach (var name in "abc")
            {
                Clock.SetLocalTime(Clock.LocalTime.AddMinutes(1));
                BundleCache.Store(Address + name, 1, new byte[900_000]);
            }
            Assert.Equal((false, true), (BundleCache.Has(Address + "a", 1), BundleCache.Has(Address + "c", 1)));
            // Tiny files could fill the disk as well.
            for (var picture = 0; picture < 20; picture++)
                PaidShopUtil.SaveImage(new(16, 16), Path.Combine(PaidShopUtil.imageCacheRootPath, $"{picture}"));
            List<int> kept = [];
            for (var bundle = 0; bundle < 40; bundle++)
            {
                BundleCache.Store($"{Address}{bundle}", 1, [1]);
                kept.Add(Directory.GetFileSystemEntries(UserFolders.Visits, "*", SearchOption.AllDirectories).Length);
            }
            Assert.InRange(kept[^1], 1, 40);
            // A full cache makes room for several files at once, because it has to look through all others.
            Assert.NotEqual(kept[^2], kept[^1]);
            UserFolders.IsVisit = false;
            Assert.True(BundleCache.Has(Address + "own", 1));
            // The game would look through folders that stay behind at each start.
            Clock.SetLocalTime(Clock.LocalTime + BundleCache.KeptFor * 2);
            BundleCache.Trim();
            Assert.Empty(Directory.GetFileSystemEntries(UserFolders.Visits));
        }
        finally
        {
            BundleCache.MostBytes = most;
        }
    }

    [Fact]
    public void BundleIsReloadedOnlyForChangedContentIfVersionsAreIgnored()
    {
        GlobalResources.instance.constData.Fill(["ClientConst_IgnoreAssetBundleVersion", "true"]);
        Put("npc/tree");
        Begin();
        Load("npc/tree");
        Restart();
        Put("npc/tree", version: 2);
        Begin();
        Assert.True(Manager.CheckExistAtLocal("npc/tree"));
        Load("npc/tree");
        Assert.Empty(Server.Requests);

        Restart();
        Put("npc/tree", Bundle("npc/bush"), version: 3);
        Begin();
        Load("npc/tree");
        Assert.Single(Server.Requests);
    }

    [Fact]
    public void DamagedBundleIsDownloadedAgain()
    {
        Put("npc/tree");
        var answers = new Queue<byte[]>([[1, 2, 3], Bundle("npc/bush"), Bundle("npc/tree")]);
        Server.Page("/r/npc/tree.kiln3d", _ => (200, answers.Dequeue()));
        Begin();
        Assert.Equal("tree", Load("npc/tree").Asset!.Name);
        Assert.Empty(answers);
    }

    [Theory]
    [InlineData(404, 1)]
    [InlineData(500, 3)]
    public void OnlyTemporaryDownloadErrorsAreRetried(int status, int attempts)
    {
        Server.Page("/r/npc/tree.kiln3d", "", status);
        Begin();
        Assert.Equal(("WWWError", null), Load("npc/tree"));
        Assert.Equal(attempts, Server.Requests.Count);
        Assert.Equal("Error", Load("").Error);
    }

    [Fact]
    public void UrgentBundlesAreDownloadedFirst()
    {
        string[] paths = [.. "abcdefghijklm".Select(name => $"npc/{name}")];
        foreach (var path in paths)
            Put(path);
        Begin();
        var loads = paths.Select(path => Manager.LoadAssetBundleObject((_, _) => { }, path, path == "npc/m" ? LoadPriority.Interrupt : LoadPriority.Normal)).ToArray();
        foreach (var load in loads)
            Run(Wait(load));
        // Five bundles are downloaded at the same time, so the order in which they arrive depends on the network.
        var order = string.Concat(Server.Requests.Select(request => request[7]));
        Assert.Equal(["abcde", "fghim", "jkl"], new[] { order[..5], order[5..10], order[10..] }.Select(part => string.Concat(part.Order())));
    }

    [Fact]
    public void CachedBundleIsKeptForItsLifetime()
    {
        Begin();
        foreach (var life in Enum.GetValues<CacheLifeTime>())
            Manager.AddMemoryCache($"{life}", AssetBundle.Read("", AssetBundle.Write()), life);
        Step();
        Assert.Equal("Scene Resident", Kept());
        Manager.ResetCache();
        Assert.Equal("Resident", Kept());
        Manager.RemoveMemoryCache("Resident", unloadAllLoadedObjects: true);
        Assert.Equal("", Kept());

        static string Kept() => string.Join(' ', Enum.GetValues<CacheLifeTime>().Where(life => Manager.CheckExistInMemoryCache($"{life}")));
    }

    [Fact]
    public void QuittingGameEndsStalledDownloads()
    {
        Server.Page("/r/npc/tree.kiln3d", _ => null);
        Begin();
        var load = Manager.LoadAssetBundleObject((_, _) => { }, "npc/tree");
        Run(Services.BeforeQuit()!);
        Assert.True(load.IsDone);
    }
}
