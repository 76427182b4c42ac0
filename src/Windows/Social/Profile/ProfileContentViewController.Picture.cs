using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

// Changing the player's own profile picture.
public partial class ProfileContentViewController
{
    const int IconSize = 128;

    IEnumerator OnClickCustomProfileIconInternal()
    {
        var choice = YesNoCancelDialog.Result.Cancel;
        yield return contentView.profileIcon.AskForChange(chosen => choice = chosen);
        if (choice == YesNoCancelDialog.Result.Yes)
            yield return UploadProfileIcon();
        else if (choice == YesNoCancelDialog.Result.No)
            yield return DeleteProfileIcon();
    }

    IEnumerator UploadProfileIcon()
    {
        var interval = GlobalResources.instance.constData.profileIconUploadInterval;
        var elapsed = Clock.LocalTime.DateTime - CharacterConfig.profileIconChangeDateTime;
        if (!CommonApi.isLastAuthGm && elapsed.TotalDays < 1 && Math.Floor(elapsed.TotalHours) < interval)
        {
            yield return OkDialog.Tell(ProfileUI27, ProfileUI28, interval);
            yield break;
        }
        Texture? picture = null;
        yield return Morvik.ImageUtil.GalleryImageCrop(IconSize, IconSize, chosen => picture = chosen);
        if (picture is null)
            yield break;
        var error = (string?)"Err";
        yield return CommonUtilBase.WhileConnecting(Send(picture, answer => error = answer));
        picture.Destroy();
        if (error is { Length: > 0 })
            yield return OkDialog.Tell(ProfileUI29, ProfileUI30);
    }

    IEnumerator Send(Texture picture, Action<string?> dst)
    {
        var error = (string?)"Err";
        yield return CommonUtil.ShopImageUpload(answer => error = answer, playerNo, Picture.Write(picture), "profile.png");
        dst(error);
        if (error is { Length: > 0 })
            yield break;
        CharacterConfig.profileIconChangeDateTime = Clock.LocalTime.DateTime;
        yield return ShowNewIcon();
        yield return CommonApi.CharacterProfileImageUploaded(_ => { });
    }

    // Shows the new picture, or the lack of one, on this page and on the main screen.
    IEnumerator ShowNewIcon()
    {
        yield return contentView.profileIcon.LoadPlayerIconImage(playerNo, isForce: true);
        UIManager.inst.mainUI?.LoadCharacterIcon();
    }

    IEnumerator DeleteProfileIcon()
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.CharacterProfileImageCancelUploaded(answer => result = answer));
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            yield return ShowNewIcon();
        yield return OkDialog.Tell(ProfileUI31, GetStringTable(result == ServerApiResult.GAMEAPIRESULT_OK ? ProfileUI33 : ProfileUI34));
    }
}
