using System.Collections;
using static StringTable.TableData;

/// <summary>
/// Shows the picture that a player has chosen for their character or guild. If there is none, it shows the character's face. Without any
/// picture the component is hidden, and a sign takes its place.
/// </summary>
public partial class ProfileIcon : Component
{
    const string PlayerFile = "/profile.png", GuildFile = "/guild_icon.png", SmallGuildFile = "/guild_overhead_icon.png";

    [Bound] RawImage m_iconImage = null!;

    // Shown while there is no picture. It must not stay behind one, because pictures are transparent in their corners, and many also elsewhere.
    [Bound] Graphic? m_sign;

    // Whether to show the character's face if there is no picture. False in windows that already display the face elsewhere.
    [Bound] bool m_showsFace = true;

    public RawImage iconImage => m_iconImage;

    /// <summary>Whether the shown picture was chosen by a player. False if it is the character's face.</summary>
    public bool isChosen { get; private set; }

    /// <summary>Requests the folder of a character's profile picture, then loads the picture.</summary>
    /// <param name="playerNo">ID of the character.</param>
    /// <param name="isForce">Whether the picture may have changed, so that the cache must not be used.</param>
    public IEnumerator LoadPlayerIconImage(int playerNo, bool isForce)
    {
        string? folder = null;
        SetProfileIconDefault();
        yield return PlayerFolders.Get(found => folder = found, playerNo, isForce);
        yield return LoadPlayerIconImage(folder, isForce, playerNo);
    }

    /// <summary>Loads a character's profile picture from a folder on the picture server.</summary>
    /// <param name="playerNo">ID of the character whose face is shown if there is no picture; 0 for none.</param>
    public IEnumerator LoadPlayerIconImage(string? cdnDir, bool isForce, int playerNo = 0)
    {
        yield return Load(cdnDir, PlayerFile, isForce);
        if (m_showsFace && playerNo > 0 && !m_iconImage.Enabled)
        {
            yield return Faces.GetInTurn(Show, playerNo);
            isChosen = false;
        }
    }

    public IEnumerator LoadGuildIconImage(int guildNo)
    {
        string? folder = null;
        SetGuildIconDefault();
        yield return GuildFolders.Get(found => folder = found, guildNo);
        yield return LoadGuildIconImage(folder);
    }

    public virtual IEnumerator LoadGuildIconImage(string? cdnDir) => Load(cdnDir, GuildFile, isForce: false);

    /// <summary>Loads the small version of a guild's emblem, which is shown beside names.</summary>
    public virtual IEnumerator LoadGuildSmallIconImage(string? cdnDir) => Load(cdnDir, SmallGuildFile, isForce: false);

    public void SetProfileIconDefault() => Show(null);

    public void SetGuildIconDefault() => Show(null);

    /// <summary>Shows the guild emblem that the player has just chosen.</summary>
    public void SetGuildGuildIcon(Texture picture) => Show(picture);

    /// <summary>Asks whether the player wants to choose another picture or remove the current one.</summary>
    public YesNoCancelDialog AskForChange(Action<YesNoCancelDialog.Result> dst)
    {
        var dialog = YesNoCancelDialog.Create(dst, StringTable.GetStringTable(ProfileUI19), StringTable.GetStringTable(ProfileUI32),
            StringTable.GetStringTable(ProfileUI19), StringTable.GetStringTable(ProfileUI31), StringTable.GetStringTable(CancelUI1));
        dialog.ButtonOf(YesNoCancelDialog.Result.No).Interactable = isChosen;
        return dialog;
    }

    IEnumerator Load(string? cdnDir, string file, bool isForce)
    {
        Show(null);
        if (string.IsNullOrEmpty(cdnDir))
            yield break;
        yield return Pictures.Get(Show, cdnDir + file, isForce);
    }

    void Show(Texture? picture)
    {
        isChosen = picture.Exists();
        m_sign?.Tint = isChosen ? Color.Clear : Color.White;
        if (m_iconImage.Exists())
        {
            m_iconImage.Texture = picture;
            m_iconImage.Enabled = picture.Exists();
        }
    }

    // Pictures of participants in costume contests.

    /// <summary>
    /// Loads the contest picture of a participant. Players without a profile picture only get a folder on the picture server when they take
    /// part, so a missing folder is requested again.
    /// </summary>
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
