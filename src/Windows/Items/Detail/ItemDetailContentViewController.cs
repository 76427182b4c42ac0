using System.Collections;
using GELM.Preview;
using static VoiceSoundManager;

/// <summary>Finds the way in which an item looks best, or lets it be heard.</summary>
public sealed class ItemDetailContentViewController : FrameContentViewControllerAbstract
{
    ItemDetailContentView view = null!;
    ItemCell itemCell = null!;

    public IEnumerator SetDataTask(ItemElement itemElement)
    {
        UIUtil.Visible(view, false);
        yield return null;
        itemCell.SetInfo(new(itemElement, 0));
        view.descriptionText.Value = ItemDescription.CreateDescription(itemElement);
        if (itemElement.isFurniture)
            FurnitureSetting(itemElement);
        else if (itemElement.isPet)
            yield return PetSetting(itemElement);
        else if (itemElement.isEmotion)
            EmotionSetting(itemElement);
        else if (itemElement.isVoice)
            VoiceSetting(itemElement);
        else
            ItemSetting(itemElement);
        UIUtil.Visible(view, true);
    }

    protected override void OnCreate()
    {
        view = Get<ItemDetailContentView>()!;
        itemCell = view.itemCellRoot.GetBelow<ItemCell>()!;
        Show(null);
    }

    void FurnitureSetting(ItemElement item)
    {
        var furniture = new MyRoomFurnitureStatusPreveiwInfo(item.itemNo, 0);
        Show(view.modelViewer);
        view.modelViewer.PreviewStart(furniture.preview_starter);
        if (furniture.status_text.Length > 0)
            view.descriptionText.Value = furniture.status_text;
    }

    IEnumerator PetSetting(ItemElement item)
    {
        Show(view.petViewer);
        view.descriptionText.Value = PetUtil.GetPetStatusEffect(PetUtil.GetPetsElement(item.generalValue1), 1);
        yield return view.petViewer.PreviewStart(item.generalValue1);
    }

    void EmotionSetting(ItemElement item)
    {
        if (GlobalResources.instance.emotionData.FindByItemNo(item.itemNo) is not { emotion_no: not 0 } emotion)
            return;
        Show(view.avatarViewer);
        view.avatarViewer.StartEmotion(emotion.emotion_no);
    }

    void ItemSetting(ItemElement item)
    {
        if (!item.isPrev && !view.avatarViewer.isEnableItemKind(item))
            return;
        Show(view.avatarViewer);
        if (item.isMountKeyItem)
            view.avatarViewer.StartMount(item.generalValue2);
        else
            view.avatarViewer.PreviewStart(item);
    }

    // Without a viewer there is nothing to look at.
    void Show(BaseViewer? viewer)
    {
        view.previewRootObj.Active = viewer is not null;
        foreach (var one in (BaseViewer[])[view.avatarViewer, view.petViewer, view.modelViewer])
        {
            one.enablePreview = one == viewer;
            one.Object.Active = one == viewer;
        }
    }

    // Lets the player hear what comes with an item, while the music waits.

    const float QuietMusic = 0.1f, MusicStep = 0.05f;

    /// <summary>As loud as the music was before; none until something was heard.</summary>
    float? bgmVolume;
    AudioSource? audioSource;

    static SoundConfig? Sound => SceneManager.inst.Exists() ? SceneManager.inst.soundConfig : null;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (bgmVolume is not { } volume)
            return;
        if (audioSource.Exists())
            audioSource.Stop();
        Sound?.bgmVolume = volume;
    }

    void VoiceSetting(ItemElement item)
    {
        view.soundButton.Object.Active = true;
        view.soundButton.OnClick.Add(() => StartTask(PlayVoiceTask(item)));
    }

    IEnumerator PlayVoiceTask(ItemElement element)
    {
        view.soundButton.Interactable = false;
        if (bgmVolume is null)
            yield return CommonUtilBase.WhileConnecting(DownloadVoiceResource(element.itemNo));
        var volume = bgmVolume ??= Sound?.bgmVolume ?? 0;
        if (GlobalResources.instance.voiceSettingsData.GetRandomVoicePath(element.itemNo) is { Length: > 0 } path)
        {
            yield return FadeBGMTask(QuietMusic * volume);
            audioSource = null;
            var (speaker, place) = PlayerController.inst.Exists()
                ? (PlayerController.inst.playerNo, PlayerController.inst.Transform.Position)
                : (EXCEPTION_PLAYER_NUMBER, default);
            Play_CallBack(source => audioSource = source, path, speaker, place, delay: 0, isDelaySet: false, isSample: true);
            while (audioSource is { IsPlaying: true })
                yield return null;
            yield return FadeBGMTask(volume);
        }
        view.soundButton.Interactable = true;
    }

    static IEnumerator DownloadVoiceResource(int itemNumber)
    {
        foreach (var voice in GlobalResources.instance.voiceData.FindAssembles(itemNumber) ?? [])
            yield return DownloadResourceCoroutine(voice.voicePath, voice.packId, DELETE_TYPE.SHORT);
    }

    static IEnumerator FadeBGMTask(float end)
    {
        while (Sound is { } sound && sound.bgmVolume != end)
        {
            sound.bgmVolume = end < sound.bgmVolume ? Math.Max(end, sound.bgmVolume - MusicStep) : Math.Min(end, sound.bgmVolume + MusicStep);
            yield return null;
        }
    }
}
