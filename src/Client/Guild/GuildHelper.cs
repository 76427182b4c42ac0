using System.Collections;
using System.Globalization;
using Morvik.Context.PlayerPrefsService;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lets the guild's master upload or delete the guild's emblem.</summary>
public static class GuildHelper
{
    public const string LAST_UPLOAD_DATE = "GuildIconLastUploadDate";

    const int IconSize = 128, SmallIconSize = 32;

    public static IEnumerator OpenGuildIconChangeDialog(ProfileIcon icon, int guildMasterNo, int guildNo)
    {
        var choice = YesNoCancelDialog.Result.Cancel;
        yield return icon.AskForChange(chosen => choice = chosen);
        if (choice == YesNoCancelDialog.Result.Yes)
            yield return UploadGuildIcon(icon, guildMasterNo, guildNo);
        else if (choice == YesNoCancelDialog.Result.No)
            DeleteGuildIconImage(icon);
    }

    /// <summary>Lets the player choose and upload an emblem, unless the guild's last upload was only a few hours ago.</summary>
    public static IEnumerator UploadGuildIcon(ProfileIcon icon, int guildMasterNo, int guildNo)
    {
        var interval = GlobalResources.instance.constData.profileIconUploadInterval;
        if (!CommonApi.isLastAuthGm && LastUpload(guildNo) is { } last && Clock.LocalTime.DateTime - last is { Days: 0 } elapsed && elapsed.Hours < interval)
        {
            yield return OkDialog.Tell(ProfileUI27, ProfileUI28, interval);
            yield break;
        }
        Texture? picture = null;
        yield return Morvik.ImageUtil.GalleryImageCrop(IconSize, IconSize, chosen => picture = chosen);
        if (picture is not null)
            CommonUtilBase.StartCoroutine(ImageUploadTask(picture, icon, guildMasterNo, guildNo));
    }

    /// <summary>Uploads the guild's emblem in two sizes. It is shown after the server has accepted both.</summary>
    public static IEnumerator ImageUploadTask(Texture image, ProfileIcon icon, int guildMasterNo, int guildNo)
    {
        var result = GAMEAPIRESULT_DB_FAIL;
        yield return CommonUtilBase.WhileConnecting(Send());
        if (result != GAMEAPIRESULT_OK)
        {
            image.Destroy();
            yield return OkDialog.Tell(ProfileUI29, ProfileUI30);
            yield break;
        }
        Preferences.Set(KeyOf(guildNo), Clock.LocalTime.DateTime.ToString("O", CultureInfo.InvariantCulture));
        ProfileIcon.OutdateGuild(guildNo);
        if (icon.Exists())
            icon.SetGuildGuildIcon(image);
        PlayerController.inst.DeleteGuildIcon();
        PlayerController.inst.CreateGuildIcon(force: true);

        IEnumerator Send()
        {
            var error = (string?)"Err";
            var file = Picture.Write(image);
            yield return CommonUtil.GuildImageUpload(answer => error = answer, guildMasterNo, guildNo, file, "guild_icon.png");
            if (error is { Length: > 0 })
                yield break;
            var small = Picture.Read(file)!;
            UIUtil.ResizeTexture(small, SmallIconSize, SmallIconSize);
            yield return CommonUtil.GuildImageUpload(answer => error = answer, guildMasterNo, guildNo, Picture.Write(small), "guild_overhead_icon.png");
            small.Destroy();
            if (error is not { Length: > 0 })
                yield return CommonApi.GuildIconImageUploaded(answer => result = answer);
        }
    }

    public static void DeleteGuildIconImage(ProfileIcon icon) => CommonUtilBase.StartCoroutine(DeleteGuildIconImageTask(icon));

    public static IEnumerator DeleteGuildIconImageTask(ProfileIcon icon)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.GuildIconImageCancelUploaded(answer => result = answer);
        if (result == GAMEAPIRESULT_OK)
        {
            ProfileIcon.OutdateGuild(PlayerController.inst.guildNo);
            if (icon.Exists())
                icon.SetGuildIconDefault();
            PlayerController.inst.DeleteGuildIcon();
            PlayerController.inst.CreateGuildIcon(force: false);
        }
        yield return OkDialog.Tell(ProfileUI31, result == GAMEAPIRESULT_OK ? ProfileUI33 : ProfileUI34);
    }

    // Key under which the date of a guild's last emblem upload is stored. It contains the game world, because guilds of different worlds
    // can have the same ID.
    static string KeyOf(int guildNo) => string.Create(CultureInfo.InvariantCulture, $"{LAST_UPLOAD_DATE}{ApplicationConfig.lastAuthZovId}/{guildNo}");

    static DateTime? LastUpload(int guildNo) =>
        DateTime.TryParse(Preferences.GetText(KeyOf(guildNo)), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date : null;
}
