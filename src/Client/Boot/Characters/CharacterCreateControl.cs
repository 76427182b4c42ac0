using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;
using static StringTable;

/// <summary>Controls the scene in which players create a character.</summary>
public sealed partial class CharacterCreateControl : TaskControl
{
    const string Music = "bgm/002_BGM_CHARA_SELECT";
    const float FadeTime = 0.3f, MusicFade = 3;
    const int LoadingSteps = 5;

    /// <summary>IDs of the gestures with which the new character reacts to the player.</summary>
    const int Wave = 1, Cheer = 3;

    CharacterSetting charaSetting = new() { name = "", job = 1 };
    CharacterCreateWindow window = null!;

    /// <summary>Whether the account has other characters, so that the player can go back to them.</summary>
    bool alreadyExistChara;

    bool isFirstCreate;

    /// <summary>The player's choices for the new character. Appearance values are indices into the creation tables.</summary>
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
        var net = NetManager.inst;
        net.CreateLoadingWindow(false);
        net.progress_max = LoadingSteps;
        net.progress_current = 0;
        yield return net.FirstLoginLog(ApplicationConfig.FirstLaunchState.TitleDisp);
        net.progress_current++;
        yield return net.StartAuth();
        net.progress_current++;
        yield return CommonApi.KpiCallTaskNoAuth(KpiEventRequest.KpiType.MakingSetup);
        net.progress_current++;
        yield return CheckCharacterExist();
        net.EndAuth();
        net.progress_current++;

        CreateWindow();
        SoundManager.instance.BgmCrossFade(Music, MusicFade);
        yield return MaleTask();
        net.InitProgressIndex();
        net.FadeLoadingWindow();
        yield return FadeView.instance.FadeInTask(FadeTime);
        yield return ShowFirstCharacterCreate();
        net.FirstLoginLog(ApplicationConfig.FirstLaunchState.BeginCharMake);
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

    // Changes the sex of the character. The player can continue while the new model is still loading.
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
        window.Gesture(Wave);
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

    // Appearance of a new character, according to the player's choices.

    public static AvatarDisplay CreateAvatarDisplay(CharacterSetting charaSetting)
    {
        var tables = GlobalResources.instance;
        var sex = charaSetting.curGender;
        var look = new AvatarDisplay
        {
            sex_no = sex,
            face_id_org = tables.charCreateSelFaceTypeData.GetFaceIdBySex(sex, charaSetting.curFace),
            hair_id_org = tables.charCreateSelHairTypeData.GetHairIdBySex(sex, charaSetting.curHairStyle),
            body_color_id_org = tables.charCreateSelBodyColorData.elements[charaSetting.curSkin],
            hair_color_id_org = tables.charCreateSelHairColorData.elements[charaSetting.curHairColor],
        };
        foreach (var itemNo in tables.charaCreateEquips.elements)
        {
            if (tables.itemData.Find(itemNo) is { } item && SiteFor(item, look) is { } site)
                look.SetEquipItemId(itemNo, site);
        }
        return look;
    }

    static EquipSite? SiteFor(ItemElement item, AvatarDisplay look) => item switch
    {
        { isWeaponCategory: true } => look.rightweapon_id_org == 0 ? EquipSite.RightHand : EquipSite.LeftHand,
        { isHead: true } => EquipSite.Head,
        { isTop: true } => EquipSite.Tops,
        { isBottom: true } => EquipSite.Bottoms,
        { isShield: true } => EquipSite.LeftHand,
        { isAvatarArmor: true, itemsubKind: ItemElement.NewItemSubKind.ACCESSORY } => look.acce1_id_org == 0 ? EquipSite.Accessory1 : EquipSite.Accessory2,
        { isAvatarArmor: true, isCompositeArmor: true } => EquipSite.Tops,
        _ => null,
    };
}
