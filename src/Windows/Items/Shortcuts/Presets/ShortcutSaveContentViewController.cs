using System.Collections;
using static PacketShortcut;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Saves the skill bar under a name, and loads saved ones.</summary>
public sealed class ShortcutSaveContentViewController : FrameContentViewControllerAbstract
{
    public static readonly string blockKey = nameof(ShortcutSaveContentViewController);

    readonly List<ShortcutSaveBar> _barList = [];
    SkillMenuDataController dataCon = null!;
    TaskHandle? _naming;
    ShortcutEditUtil.ShortcutGroupInfos shortcutGroupInfos = null!;

    public ShortcutSaveContentView contentView => field ??= Get<ShortcutSaveContentView>()!;

    public static ShortcutSaveContentViewController Create(SkillMenuDataController dataCon)
    {
        var view = UIUtil.CreateUI<ShortcutSaveContentView>(ShortcutSaveContentView.resourcePath);
        var page = view.Object.GetOrAddComponent<ShortcutSaveContentViewController>();
        page.dataCon = dataCon;
        page.StartTask(page.InfoUpdate);
        return page;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < ShortcutEditUtil.editShortcutGroupMax; i++)
        {
            _barList.Add(contentView.AddBar());
            _barList[i].nameInput.CharacterLimit = GameConstants.SHORTCUT_SAVE_NAME_CHAR_MAX;
        }
    }

    /// <summary>Runs only one coroutine at a time. The page cannot be left while it runs.</summary>
    void StartTask(Func<IEnumerator> task)
    {
        StartTask(dataCon.taskBlockGroup.Alone(Run, blockKey));

        // The buttons stay usable while a name is being saved, so the action of a button waits until the name is saved.
        IEnumerator Run()
        {
            yield return _naming;
            yield return task();
        }
    }

    IEnumerator InfoUpdate()
    {
        yield return CommonUtilBase.WhileConnecting(ShortcutEditUtil.CreateShortcutGroupInfos(infos => shortcutGroupInfos = infos));
        for (var i = 0; i < _barList.Count; i++)
        {
            var bar = _barList[i];
            var index = i;
            bar.nameInput.SetSilently(Preset(index).group_set_name ?? "");
            // Saves the typed name of a skill bar. Closing the page also ends typing, for example after a defeat, a portal or a lost
            // connection. The name is then sent as soon as the connection is back.
            bar.nameInput.OnEndEdit.Add(name => _naming = NetManager.inst.StartSendingWords(NameSaveTask(index, name)));
            bar.saveButton.OnClick.Add(() => StartTask(() => SaveTask(index)));
            bar.loadButton.Interactable = HasAnything(index);
            bar.loadButton.OnClick.Add(() => StartTask(() => ShortcutEditUtil.LoadShortcutTask(null, index, shortcutGroupInfos, isDisplayDialog: true)));
        }
    }

    IEnumerator SaveTask(int index)
    {
        var preset = Preset(index);
        var isWanted = false;
        var isUsed = HasAnything(index);
        var question = YesNoDialog.Create(yes => isWanted = yes, GetStringTable(ShortcutSaveUI6),
            GetStringTable(ShortcutSaveUI7, preset.group_set_name) + (isUsed ? $"\n{SavedBarIsReplaced}" : ""));
        yield return isUsed ? question.ForGood() : question;
        if (!isWanted)
            yield break;
        var isSaved = false;
        yield return CommonUtilBase.WhileConnecting(
            Send(saved => isSaved = saved, index, preset with { pageS = ShortCutManager.m_inst!.ConvertToGroupInfo_NormalShortcut().pageS }));
        _barList[index].loadButton.Interactable = HasAnything(index);
        yield return OkDialog.Tell(ShortcutSaveUI6, isSaved ? ShortcutSaveUI8 : ShortcutSaveUI9, preset.group_set_name);
    }

    IEnumerator NameSaveTask(int index, string text)
    {
        var name = CommonUtilBase.ReplaceUserInputText(CommonApi.StringLengthCheck(text, GameConstants.SHORTCUT_SAVE_NAME_CHAR_MAX), permitNewLine: false) ?? "";
        var isSaved = false;
        yield return Send(saved => isSaved = saved, index, Preset(index) with { group_set_name = name });
        if (!isSaved)
            yield return OkDialog.Tell(ShortcutSaveUI3, ShortcutSaveUI5);
        _barList[index].nameInput.SetSilently(Preset(index).group_set_name ?? "");
    }

    /// <summary>Empty bars cannot be loaded, because the player would be left without any attack.</summary>
    bool HasAnything(int index) => (Preset(index).pageS ?? []).Any(page => (page.dataS ?? []).Any(slot => slot.type != ShortcutKind.Non));

    GroupInfo Preset(int index) => shortcutGroupInfos.editShortcutGroups[index];

    /// <summary>Sends a saved bar to the server. If that is refused, nothing changes.</summary>
    IEnumerator Send(Action<bool> callBack, int index, GroupInfo preset)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.GetShortcutGroupUpdateStart(reply => result = reply.result, preset);
        if (result == GAMEAPIRESULT_OK)
            shortcutGroupInfos.editShortcutGroups[index] = preset;
        callBack(result == GAMEAPIRESULT_OK);
    }
}
