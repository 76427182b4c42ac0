using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>Dialog for writing a whisper and selecting the friend who receives it.</summary>
public sealed class FriendChatInputDialog : YesNoDialogBase<FriendChatInputDialog.Result>
{
    public sealed record Result(bool result, string input, int playerNo);

    [Bound] InputField _inputField = null!;
    [Bound] Text _friendText = null!;

    FriendInfo[] playerInfos = [];
    int selectPlayerNo = -1;

    [field: Bound] public Button friendButton { get; } = null!;

    public static FriendChatInputDialog Create(Action<Result>? resultAction, string preInputText, int charLimit, FriendInfo[] friends, int lastSendPlNo)
    {
        var dialog = Create<FriendChatInputDialog>("GELM/Dialog/FriendChatInputDialog", CanvasManager.Layer.Dialog, resultAction, GetStringTable(WhisperChatUI10), "",
            GetStringTable(ChatWindowUI1), GetStringTable(ChatWindowUI18), BackgroundType.Invisible);
        dialog._inputField.CharacterLimit = charLimit;
        dialog._inputField.Text = preInputText;
        dialog.messageText.Object.Active = false;
        dialog.Take(friends);
        dialog.UpdateFriendButton(lastSendPlNo);
        // Puts the cursor into the text field at once, because the player has opened the dialog to write.
        dialog.DoNextFrame(dialog.SelectFirstObject);
        return dialog;
    }

    public override void SelectFirstObject()
    {
        if (yesButton.IsInteractable)
            _inputField.Activate(selects: false);
        else
            friendButton.Select();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!isAnswered)
            GameSystem.inst.remark_window.Keep(_inputField.Text, selectPlayerNo);
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        // Selecting a friend hides this dialog, which would stop coroutines that the dialog started. So this coroutine is started
        // elsewhere.
        Wire(friendButton, () => CommonUtilBase.StartCoroutine(SelectFriendTask()));
        _inputField.OnEndEdit.Add(OnEndEdit);
    }

    protected override void UnregistEvent()
    {
        base.UnregistEvent();
        _inputField.OnEndEdit.Remove(OnEndEdit);
    }

    protected override void OnClickYes()
    {
        if (Array.Find(playerInfos, friend => friend.inCharaNo == selectPlayerNo) is not { inCharaNo: > 0 } target)
            return;
        if (target.inLogined)
            Answer(new Result(true, _inputField.Text, selectPlayerNo));
        else
            CommonUtilBase.StartCoroutine(FriendOfflineTask(target));
    }

    protected override void OnClickNo() => Answer(new Result(false, _inputField.Text, selectPlayerNo));

    // The friend list may be outdated, so it is requested again before the friend is treated as offline.
    IEnumerator FriendOfflineTask(FriendInfo target)
    {
        var friends = GameSystem.inst.friendDatas;
        yield return CommonUtilBase.WhileConnecting(friends.Update(forceUpdate: true));
        if (!this.Exists())
            yield break;
        Take(friends.friendInfos);
        if (Array.Exists(playerInfos, friend => friend.inCharaNo == target.inCharaNo && friend.inLogined))
            Answer(new Result(true, _inputField.Text, target.inCharaNo));
        else
            yield return Aside(Tell());

        IEnumerator Tell()
        {
            yield return OkDialog.Tell(WhisperChatUI10, WhisperChatUI11, Markup.Escape(target.inCharaName ?? ""));
        }
    }

    // The list starts with friends who are online and not on auto-play.
    void Take(FriendInfo[] friends) => playerInfos =
    [
        .. friends.OrderByDescending(friend => friend.inLogined).ThenBy(friend => friend.inLogined ? friend.autohunt_flag : 0)
            .ThenByDescending(friend => friend.login_date),
    ];

    IEnumerator SelectFriendTask()
    {
        var chosen = 0;
        yield return Aside(Choose());
        if (chosen > 0 && this.Exists())
            UpdateFriendButton(chosen);

        IEnumerator Choose()
        {
            int? answer = null;
            var window = PlayerSelectWindow.Create(no => answer = no, playerInfos, GetStringTable(FriendMenuUI10), "");
            yield return new Until(() => answer is not null || !window.Exists() || !this.Exists());
            if (window.Exists())
                window.Object.Destroy();
            chosen = answer ?? 0;
        }
    }

    // Hides this dialog while another one is open, then shows it again with the text written so far.
    IEnumerator Aside(IEnumerator other)
    {
        Object.Active = false;
        yield return other;
        if (!this.Exists())
            yield break;
        Object.Active = true;
        this.DoNextFrame(SelectFirstObject);
    }

    void UpdateFriendButton(int target)
    {
        selectPlayerNo = target;
        var friend = Array.Find(playerInfos, friend => friend.inCharaNo == target);
        yesButton.Interactable = friend.inCharaNo > 0;
        _friendText.Value = friend.inCharaNo <= 0 ? GetStringTable(WhisperChatUI7)
            : $"{Markup.Escape(friend.inCharaName ?? "")} {GetStringTable(CharacterBarUI4, friend.inCharaNo)} "
                + GlobalResources.instance.jobData.GetShortName(friend.inJobNo);
    }

    void OnEndEdit(string text)
    {
        if (ChatInputDialog.EndsWithReturn(_inputField, text))
            OnClickYes();
        // The player has opened the dialog only to write, so the key that ends the writing closes it as well.
        else if (Input.IsHeld(KeyCode.Escape))
            OnClickNo();
    }
}
