using System.Collections;
using GELM.Preview;

// Cache of profile pictures and guild emblems. It is cleared when the player enters another map.
public partial class ProfileIcon
{
    const double Timeout = 30;
    const int Tries = 2, FacePixels = 160;

    static readonly KeptFetch<int, string> PlayerFolders = new((no, keep) => CommonApi.GetCharacterProfileStart(reply => keep(reply.info.cdn_dir ?? ""), no));

    static readonly KeptFetch<int, string> GuildFolders = new((no, keep) => CommonApi.GetGuildCdnPathStartWithTrap(reply =>
        keep(reply.result == ServerApiResult.GAMEAPIRESULT_OK ? reply.path ?? "" : ""), no));

    static readonly KeptFetch<string, Texture> Pictures = new(Download, picture => picture.Destroy());

    static readonly KeptFetch<string, Texture> ContestPictures = new(Download, picture => picture.Destroy());

    static readonly KeptFetch<int, Texture> Faces = new(TakeFace, face => face.Destroy());

    public static void ClearGuildSmallIconCache(string cdnDir) => Pictures.Outdate(cdnDir + SmallGuildFile);
    public static void ClearGuildIconCache(string cdnDir) => Pictures.Outdate(cdnDir + GuildFile);

    /// <summary>Loads a guild's emblem for other parts of the game. The callback is not called if the guild has none.</summary>
    public static IEnumerator GetGuildPicture(Action<Texture?> callback, int guildNo)
    {
        string? folder = null;
        yield return GuildFolders.Get(found => folder = found, guildNo);
        if (!string.IsNullOrEmpty(folder))
            yield return Pictures.Get(callback, folder + GuildFile);
    }

    /// <summary>Marks the cached picture of a character's face as outdated, because the character's appearance has changed.</summary>
    public static void OutdateFace(int playerNo) => Faces.Outdate(playerNo);

    /// <summary>Marks the cached emblem of a guild as outdated, because it was changed or removed.</summary>
    public static void OutdateGuild(int guildNo) => GuildFolders.Outdate(guildNo);

    /// <summary>Clears the cached pictures of costume contests.</summary>
    public static void ClearAvatarPreviewCache() => ContestPictures.ForgetAll();

    /// <summary>Clears all cached pictures and the cached names of their folders.</summary>
    public static void ClearCache()
    {
        Pictures.ForgetAll();
        ContestPictures.ForgetAll();
        Faces.ForgetAll();
        PlayerFolders.ForgetAll();
        GuildFolders.ForgetAll();
    }

    static IEnumerator TakeFace(int playerNo, Action<Texture> keep)
    {
        CharacterLooksInfoResponsePacket? looks = null;
        yield return Morvik.ServerAPI.CharacterLooksInfoRequest(reply => looks = reply, playerNo);
        if (looks is { result: ServerApiResult.GAMEAPIRESULT_OK })
            yield return FacePicture.Take(keep, new AvatarDisplay(looks, AvatarUtil.GetEquipId), FacePixels, height: 1.34f, reach: 0.46f, Color.Rgb(0x8FC7DE));
    }

    static IEnumerator Download(string path, Action<Texture> keep) => WWWUtil.LoadWWW((string? _, byte[]? data) =>
    {
        if (UIUtil.ReadPNG(data) is { } picture)
            keep(picture);
    }, MorvikSetting.Instance.UploadedImageCdnUrl + path, null, null, Timeout, Tries);
}
