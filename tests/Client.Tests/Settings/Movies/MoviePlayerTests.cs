using GachaDirection;

/// <summary>Cutscenes are downloaded once, and played from the disk after that.</summary>
public sealed class MoviePlayerTests : BundlesTest
{
    const string Film = "movie/KITES/KITES";

    static string Local => Path.Combine(UserFolders.Data, "Data", "KITES");

    int Downloads => Server.Requests.Count(request => request.Contains("KITES"));

    bool Load()
    {
        var isThere = false;
        Run(MoviePlayerBase.Create().Load(answer => isThere = answer, Film));
        return isThere;
    }

    [Theory]
    [InlineData(null)]
    [InlineData("damaged")]
    public void CutsceneIsDownloadedOnceAndReplacedIfDamaged(string? content)
    {
        var film = new SceneObject("KITES");
        film.Add<VideoPlayer>();
        film.Active = false;
        Put(Film, AssetBundle.Write(("KITES.object", StoredObject.Write(film))));
        Begin();
        if (content is not null)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Local)!);
            File.WriteAllText(Local, content);
        }
        Assert.True(Load());
        Assert.True(Load());
        Assert.Equal(1, Downloads);
    }

    [Fact]
    public void UnexpectedCutsceneFileIsNeverPlayed()
    {
        Put(Film);
        Begin();
        Server.Page($"/r/{Film}.kiln3d", "something else");
        Assert.False(Load());
    }
}
