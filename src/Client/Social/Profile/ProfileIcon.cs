using System.Collections;
using GELM.Preview;

/// <summary>
/// Shows the picture that players have given their character or their guild, or else the character's face. Without any the
/// widget is off, and what lies behind it in the window is seen.
/// </summary>
public class ProfileIcon : Component
{
    const string PlayerFile = "/profile.png", GuildFile = "/guild_icon.png", SmallGuildFile = "/guild_overhead_icon.png";

    [Bound] RawImage m_iconImage = null!;

    // Off where the window itself shows the face.
    [Bound] bool m_showsFace = true;

    public RawImage iconImage => m_iconImage;

    /// <summary>Asks first where a player's pictures lie.</summary>
    /// <param name="playerNo">The number of the character.</param>
    /// <param name="isForce">Whether the picture may have changed.</param>
    public IEnumerator LoadPlayerIconImage(int playerNo, bool isForce)
    {
        string? folder = null;
        yield return PlayerFolders.Get(found => folder = found, playerNo, isForce);
        yield return LoadPlayerIconImage(folder, isForce, playerNo);
    }

    /// <param name="playerNo">Whose face is shown when there is no picture.</param>
    public IEnumerator LoadPlayerIconImage(string? cdnDir, bool isForce, int playerNo = 0)
    {
        yield return Load(cdnDir, PlayerFile, isForce);
        if (m_showsFace && playerNo > 0 && !m_iconImage.Enabled)
            yield return Faces.GetInTurn(Show, playerNo);
    }

    public IEnumerator LoadGuildIconImage(int guildNo)
    {
        string? folder = null;
        yield return GuildFolders.Get(found => folder = found, guildNo);
        yield return LoadGuildIconImage(folder);
    }

    public virtual IEnumerator LoadGuildIconImage(string? cdnDir) => Load(cdnDir, GuildFile, isForce: false);

    /// <summary>The emblem as it is shown beside names.</summary>
    public virtual IEnumerator LoadGuildSmallIconImage(string? cdnDir) => Load(cdnDir, SmallGuildFile, isForce: false);

    public void SetProfileIconDefault() => Show(null);

    public void SetGuildIconDefault() => Show(null);

    /// <summary>Shows a picture that the player has just chosen.</summary>
    public void SetGuildGuildIcon(Texture picture) => Show(picture);

    IEnumerator Load(string? cdnDir, string file, bool isForce)
    {
        Show(null);
        if (string.IsNullOrEmpty(cdnDir))
            yield break;
        yield return Pictures.Get(Show, cdnDir + file, isForce);
    }

    void Show(Texture? picture)
    {
        if (m_iconImage.Exists())
        {
            m_iconImage.Texture = picture;
            m_iconImage.Enabled = picture.Exists();
        }
    }

    // All pictures that were seen, until the next field.

    const double Timeout = 30;
    const int Tries = 2, FacePixels = 160;

    static readonly KeptFetch<int, string> PlayerFolders = new((no, keep) => CommonApi.GetCharacterProfileStart(reply => keep(reply.info.cdn_dir ?? ""), no));

    static readonly KeptFetch<int, string> GuildFolders = new((no, keep) => CommonApi.GetGuildCdnPathStartWithTrap(reply =>
        keep(reply.result == ServerApiResult.GAMEAPIRESULT_OK ? reply.path ?? "" : ""), no));

    static readonly KeptFetch<string, Texture> Pictures = new(Download, picture => picture.Destroy());

    static readonly KeptFetch<string, Texture> ContestPictures = new(Download, picture => picture.Destroy());

    static readonly KeptFetch<int, Texture> Faces = new(TakeFace, face => face.Destroy());

    public static void ClearGuildSmallIconCache(string cdnDir) => Pictures.Forget(cdnDir + SmallGuildFile);
    public static void ClearGuildIconCache(string cdnDir) => Pictures.Forget(cdnDir + GuildFile);

    /// <summary>Finds the picture of a guild for whatever else shows it, if it has one.</summary>
    public static IEnumerator GetGuildPicture(Action<Texture?> callback, int guildNo)
    {
        string? folder = null;
        yield return GuildFolders.Get(found => folder = found, guildNo);
        if (!string.IsNullOrEmpty(folder))
            yield return Pictures.Get(callback, folder + GuildFile);
    }

    /// <summary>Frees the pictures of contests.</summary>
    public static void ClearAvatarPreviewCache() => ContestPictures.ForgetAll();

    /// <summary>Frees all pictures, and forgets where they lay.</summary>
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

    // How somebody takes part in a contest.

    /// <summary>Somebody who has never shown a picture before has a place for one only since taking part.</summary>
    public IEnumerator LoadAvatarContestPreviewImage(int playerNo, int rankingId, int entryId)
    {
        string? folder = null;
        SetAvatarPreviewDefault();
        yield return PlayerFolders.Get(found => folder = found, playerNo);
        if (string.IsNullOrEmpty(folder))
            yield return PlayerFolders.Get(found => folder = found, playerNo, isForce: true);
        yield return LoadAvatarContestPreviewImage(folder, rankingId, entryId);
    }

    public IEnumerator LoadAvatarContestPreviewImage(string? cdnDir, int rankingId, int entryId)
    {
        SetAvatarPreviewDefault();
        if (!string.IsNullOrEmpty(cdnDir))
            yield return ContestPictures.Get(Show, $"{cdnDir}/{AvatarNiceEntryData.PictureName(rankingId, entryId)}");
    }

    public void SetAvatarPreviewDefault() => Show(null);
}
