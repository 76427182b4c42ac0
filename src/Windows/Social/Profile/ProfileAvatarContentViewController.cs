using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows another player's appearance, and the costumes and gear that it consists of.</summary>
public sealed class ProfileAvatarContentViewController : FrameContentViewControllerAbstract
{
    ProfileAvatarContentView? _contentView;

    public ProfileAvatarContentView contentView => _contentView ??= Object.Get<ProfileAvatarContentView>()!;

    public static ProfileAvatarContentViewController Create() =>
        UIUtil.CreateUI<ProfileAvatarContentView>("GELM/Profile/ProfileAvatarContentView").Object.GetOrAdd<ProfileAvatarContentViewController>();

    public void UpdateContent(int playerNo)
    {
        StopAllTasks();
        StartTask(CommonUtilBase.WhileConnecting(UpdateContentInternal(playerNo)));
    }

    protected override void OnCreate() => contentView.avatarListTitleLabel.Value = GetStringTable(AvatarRankingUI4);

    IEnumerator UpdateContentInternal(int playerNo)
    {
        GetCharacterProfileRespons? profile = null;
        CharacterLooksInfoResponsePacket? looks = null;
        yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, playerNo);
        yield return Morvik.ServerAPI.CharacterLooksInfoRequest(reply => looks = reply, playerNo);
        if (profile is null || looks is not { result: ServerApiResult.GAMEAPIRESULT_OK })
            yield break;
        contentView.playerNameText.Value = Markup.Escape(profile.info.character_name ?? "");
        SetContent(new(looks, AvatarUtil.GetEquipId));
    }

    public void SetContent(AvatarDisplay look)
    {
        AvatarEntryContentCellController.Create(look, contentView.scrollRect.Content!.Object);
        contentView.avatarViewer.PreviewStart(look);
    }
}
