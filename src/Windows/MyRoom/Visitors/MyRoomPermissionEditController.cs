using System.Collections;
using System.Runtime.CompilerServices;
using Morvik;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using SortType = Morvik.SortUtil.SortType;

namespace GELM;

/// <summary>Lets players decide which friends may visit their home. Changes take effect when they are applied.</summary>
public sealed class MyRoomPermissionEditController : FrameWindowController
{
    static readonly SortType[] sortTypes = [SortType.Name, SortType.LvAsc, SortType.LvDesc, SortType.Job];

    MyRoomPermissionEditContentView contentView = null!;
    readonly Dictionary<int, PlayerListCellViewController> bars = [];
    List<FriendInfo> otherFriendInfoList = [], permitFriendInfoList = [];

    /// <summary>Number of friends who can be allowed in; negative for no limit.</summary>
    int permitMaxCount;

    /// <summary>
    /// Whether all friends may visit: the choice in this window, and the setting that stays in effect until the choice is applied.
    /// </summary>
    bool isAbsencePermit, isPermittedNow;

    public override string frameTitle => GetStringTable(MyRoomUI3);

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI3, navigation => Create(navigation));

    public static MyRoomPermissionEditController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomPermissionEditController>(navigation);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        ShowPage(MyRoomPermissionEditContentView.templatePath, UiWindowNameEnum.MyRoom);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomPermissionEditContentView)info.contentView!;
        contentView.maxCountText.Value = GetStringTable(MyRoomUI105, permitMaxCount);
        contentView.maxCountText.Object.Active = permitMaxCount >= 0;
        contentView.sortDropdownWrapper.AddOptions([.. sortTypes.Select(type => KeyValuePair.Create(type, SortUtil.SortTitle(type)))]);
        contentView.sortDropdownWrapper.onValueChanged = _ => ShowOthers();
        contentView.absencePermitButton.OnClick.Add(() => SetAbsencePermit(!isAbsencePermit));
        contentView.applicationButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(Apply());
        });
        ShowOthers();
        permitFriendInfoList.ForEach(friend => Place(friend, contentView.rightScrollView));
        SetAbsencePermit(isAbsencePermit);
        ShowEmptyText();
    }

    IEnumerator Load()
    {
        yield return CommonApi.GetMyRoomBaseInfo((result, info) =>
        {
            if (result == GAMEAPIRESULT_OK)
            {
                permitMaxCount = GlobalResources.instance.myRoomLevelUpTableData.GetFriendCount(info.housing_level);
                isAbsencePermit = info.friend_enter_room_flg;
                isPermittedNow = isAbsencePermit;
            }
        }, PlayerController.inst.playerNo);
        yield return CommonApi.GetMyRoomFriendInfo((_, friends) =>
        {
            permitFriendInfoList = [.. friends.Where(friend => friend.enable).Select(friend => friend.GetFriendInfo())];
            otherFriendInfoList = [.. friends.Where(friend => !friend.enable).Select(friend => friend.GetFriendInfo())];
        });
    }

    void ShowOthers()
    {
        switch (contentView.sortDropdownWrapper.GetKey())
        {
            case SortType.Name: SortUtil.SortString(otherFriendInfoList, friend => friend.inCharaName); break;
            case SortType.LvAsc: SortUtil.SortNumberAsc(otherFriendInfoList, friend => friend.inLevel, isSameChange: true); break;
            case SortType.LvDesc: SortUtil.SortNumberDesc(otherFriendInfoList, friend => friend.inLevel, isSameChange: true); break;
            case SortType.Job: SortUtil.SortString(otherFriendInfoList, friend => GlobalResources.instance.jobData.FindByJobID(friend.inJobNo)?.name); break;
        }
        otherFriendInfoList.ForEach(friend => Place(friend, contentView.leftScrollView));
    }

    /// <summary>Puts a friend's row at the end of a list.</summary>
    void Place(FriendInfo friend, ScrollView list)
    {
        if (!bars.TryGetValue(friend.inCharaNo, out var bar))
        {
            bar = CreateBar(friend);
            bars.Add(friend.inCharaNo, bar);
        }
        bar.Object.SetParent(list.Content!.Object, keepWorld: false);
        bar.Object.SiblingIndex = list.Content.Object.Children.Count - 1;
    }

    PlayerListCellViewController CreateBar(FriendInfo friend)
    {
        var bar = PlayerListCellViewController.Create();
        bar.contentView.commentAreaObj.Active = false;
        bar.characterProfileRespons = new()
        {
            info = new()
            {
                character_no = friend.inCharaNo, character_name = friend.inCharaName,
                level = friend.inLevel, job_no = friend.inJobNo, is_login = friend.inLogined,
            },
        };
        // Fetches the friend's picture and the time of their last visit to the game.
        bar.UpdateContents(friend.inCharaNo);
        bar.onClick.Add(_ => Move(friend));
        return bar;
    }

    void Move(FriendInfo friend)
    {
        if (taskBlockGroup.isBlocking)
            return;
        if (permitFriendInfoList.Remove(friend))
        {
            otherFriendInfoList.Add(friend);
            ShowOthers();
        }
        else if (permitMaxCount >= 0 && permitFriendInfoList.Count >= permitMaxCount)
            OkDialog.Tell(MyRoomUI106);
        else
        {
            otherFriendInfoList.Remove(friend);
            permitFriendInfoList.Add(friend);
            Place(friend, contentView.rightScrollView);
        }
        ShowEmptyText();
    }

    /// <summary>
    /// Removes players who have ended the friendship since the lists were fetched. The server would otherwise refuse the whole list.
    /// </summary>
    void KeepOnly(MyRoomFriendInfo[] friends)
    {
        foreach (var (no, bar) in bars.Where(bar => !Array.Exists(friends, friend => friend.characterNo == bar.Key)).ToArray())
        {
            otherFriendInfoList.RemoveAll(friend => friend.inCharaNo == no);
            permitFriendInfoList.RemoveAll(friend => friend.inCharaNo == no);
            bars.Remove(no);
            bar.Object.Destroy();
        }
        ShowEmptyText();
    }

    void ShowEmptyText()
    {
        contentView.emptyText.Object.Active = otherFriendInfoList.Count == 0;
        contentView.emptyText.Value = permitFriendInfoList.Count == 0 ? GetStringTable(MyRoomUI50) : AllFriendsAreGuests;
    }

    void SetAbsencePermit(bool permit)
    {
        isAbsencePermit = permit;
        contentView.absencePermitDescriptionText.Value = permit == isPermittedNow
            ? GetStringTable(permit ? MyRoomUI128 : MyRoomUI129)
            : permit ? OpenHouseOnceApplied : GuestsOnlyOnceApplied;
        contentView.absencePermitButtonText.Value = GetStringTable(permit ? MyRoomUI87 : MyRoomUI88);
    }

    IEnumerator Apply()
    {
        using var block = taskBlockGroup.Block();
        var results = new List<ServerApiResult>();
        yield return CommonUtilBase.WhileConnecting(Send());
        yield return results.TrueForAll(result => result == GAMEAPIRESULT_OK)
            ? OkDialog.Tell(MyRoomUI122, MyRoomUI121)
            : OkDialog.Create(null, "", GetStringTable(results.Contains(GAMEAPIRESULT_MYROOM_TOO_MANY_FRIENDS) ? MyRoomUI106 : MyRoomUI49), BackgroundType.TintButton);

        // Removes friends first, to make room for new ones. Each request counts as failed until its answer arrives.
        IEnumerator Send()
        {
            yield return CommonApi.GetMyRoomFriendInfo((result, friends) =>
            {
                if (result == GAMEAPIRESULT_OK)
                    KeepOnly(friends);
            });
            if (otherFriendInfoList.Count > 0)
                yield return Ask(answer => CommonApi.RemoveMyRoomFriends(answer, [.. otherFriendInfoList.Select(friend => friend.inCharaNo)]));
            if (permitFriendInfoList.Count > 0)
                yield return Ask(answer => CommonApi.AddMyRoomFriends(answer, [.. permitFriendInfoList.Select(friend => friend.inCharaNo)]));
            yield return Ask(answer => CommonApi.ChangeMyRoomFriendOpen(answer, isAbsencePermit));
            if (results[^1] == GAMEAPIRESULT_OK)
                isPermittedNow = isAbsencePermit;
            SetAbsencePermit(isAbsencePermit);
        }

        TaskHandle Ask(Func<Action<ServerApiResult>, TaskHandle> question)
        {
            var index = results.Count;
            results.Add(GAMEAPIRESULT_FAIL);
            return question(answer => results[index] = answer);
        }
    }
}
