using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable;
using static StringTable.TableData;

/// <summary>Leads the scene in which characters are made.</summary>
public sealed partial class CharacterCreateControl : TaskControl
{
    const string Music = "bgm/002_BGM_CHARA_SELECT";
    const float FadeTime = 0.3f, MusicFade = 3;

    /// <summary>Gestures with which the new character answers.</summary>
    const int wave = 1, cheer = 3;

    CharacterSetting charaSetting = new() { name = "", job = 1 };
    CharacterCreateWindow window = null!;

    /// <summary>The account has others, to which the player can go back.</summary>
    bool alreadyExistChara;

    bool isFirstCreate;

    /// <summary>What the player has chosen. The looks are places in the creation tables.</summary>
    public struct CharacterSetting
    {
        public string name;
        public int job;
        public int curGender, curFace, curSkin, curHairStyle, curHairColor;
    }

    public static CharacterCreateControl Create()
    {
        var control = new SceneObject(nameof(CharacterCreateControl)).Add<CharacterCreateControl>();
        control.StartTask(control.Exec);
        return control;
    }

    IEnumerator Exec()
    {
        FadeView.instance.SetColor(Color.Black);
        FadeView.instance.Show();
        NetManager.inst.CreateLoadingWindow(false);
        yield return NetManager.inst.FirstLoginLog(ApplicationConfig.FirstLaunchState.TitleDisp);
        yield return NetManager.inst.StartAuth();
        yield return CommonApi.KpiCallTaskNoAuth(KpiEventRequest.KpiType.MakingSetup);
        yield return CheckCharacterExist();
        NetManager.inst.EndAuth();

        CreateWindow();
        SoundManager.instance.BgmCrossFade(Music, MusicFade);
        yield return MaleTask();
        NetManager.inst.FadeLoadingWindow();
        yield return FadeView.instance.FadeInTask(FadeTime);
        yield return ShowFirstCharacterCreate();
        NetManager.inst.FirstLoginLog(ApplicationConfig.FirstLaunchState.BeginCharMake);
    }

    IEnumerator CheckCharacterExist()
    {
        var characters = GameSystem.inst.charaListDatas;
        if (!characters.initialized)
            yield return characters.UpdateCharaInfo();
        alreadyExistChara = characters.charaListRes is { inChrNum: > 0 };
    }

    void CreateWindow()
    {
        window = UIUtil.CreatePanelUI<CharacterCreateWindow>("GELM/CharacterCreate/CharacterCreateWindow", CanvasManager.Layer.SceneUI);
        window.SetEnableBack(alreadyExistChara);
        window.onClickBack.Add(() => StartTask(BackTask));
        window.onClickOk.Add(() => StartTask(CreateTask));
        window.onClickMale.Add(() => Choose(GameConstants.SEX_MALE, MaleTask));
        window.onClickFemale.Add(() => Choose(GameConstants.SEX_FEMALE, FemaleTask));
    }

    // Nobody has to wait for the figure before going on.
    void Choose(int gender, Func<IEnumerator> task)
    {
        if (charaSetting.curGender == gender)
            return;
        if (isBusy)
            StartTask(task);
        else
            Prepare(task);
    }

    IEnumerator MaleTask()
    {
        window.SelectMale();
        charaSetting.curGender = GameConstants.SEX_MALE;
        return AvtarUpdateTask();
    }

    IEnumerator FemaleTask()
    {
        window.SelectFemale();
        charaSetting.curGender = GameConstants.SEX_FEMALE;
        return AvtarUpdateTask();
    }

    IEnumerator AvtarUpdateTask()
    {
        ConnectingDialogControl.inst.letsPress = true;
        yield return CommonUtilBase.WhileConnecting(window.SetPreview(CreateAvatarDisplay(charaSetting)));
        window.Gesture(wave);
    }

    IEnumerator ShowFirstCharacterCreate()
    {
        isFirstCreate = ApplicationConfig.isFirstCharaCreate;
        ApplicationConfig.isFirstCharaCreate = true;
        if (isFirstCreate)
            yield return OkDialog.Create(null, GetStringTable(CharacterCreateUI4), GetStringTable(CharacterCreateUI23), GetStringTable(TableData.OkUI1),
                DialogBase.BackgroundType.Invisible);
    }

    IEnumerator BackTask()
    {
        var isLeaving = false;
        yield return YesNoDialog.Create(isYes => isLeaving = isYes, GetStringTable(CharacterCreateUI13), GetStringTable(CharacterCreateUI14));
        if (isLeaving)
            yield return SceneChange.To(alreadyExistChara ? SceneChange.CharaSelect : SceneChange.Title, FadeTime);
    }
}
