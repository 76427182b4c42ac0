// Shows the pages of a conversation one after the other, each with its speaker, picture and sound.
public partial class PagedMessageWindow
{
    public const float FADE_TIME = 0.5f;

    readonly List<Cell> cellList = [];

    // Index of the next page.
    int nowPage;

    string currectImagePath = "";
    AlphaTween? tweenImage;

    // Whether the picture has completely faded in.
    bool isImageDrew;

    int maxPageNum => cellList.Count;

    /// <summary>Whether the current picture must fade out before the next page is shown.</summary>
    public bool IsPossibleFadeOut() => nowPage >= maxPageNum || IsSwitchImage(nowPage);

    void ChangeNextPage()
    {
        audioSource.Stop();
        if (nowPage >= maxPageNum)
            DestroyWindow();
        else
            UpdateScene(nowPage++);
    }

    void UpdateScene(int index)
    {
        var cell = cellList[index];
        if (cell.message.Length > 0)
            messageText.Value = cell.message;
        SetNPCName(cell.npcName);
        if (!IsSwitchImage(index))
            NoSwitchImageTask();
        else if (cell.isEmpty)
            EmptyTagTask();
        else if (!SwitchImageTask(cell.imagePath))
            NoSwitchImageTask();
        PlaySound(cell.soundPath);
        foreach (var path in cell.modelPaths ?? [])
            SwitchModelTask(path);
    }

    bool IsSwitchImage(int index) =>
        cellList[index] is { isEmpty: true } || cellList[index].imagePath is { Length: > 0 } path && path != currectImagePath;

    void FadeCampusImage(Action onFinished, bool fadeIn)
    {
        tweenImage?.OnFinished.Clear();
        tweenImage = AlphaTween.Begin(canvasImage.Object, fadeIn ? 0 : 1, fadeIn ? 1 : 0, FADE_TIME);
        tweenImage.OnFinished.Add(onFinished);
    }

    bool SwitchImageTask(string path)
    {
        if (!spriteDictionary.TryGetValue(path, out var sprite))
            return false;
        currectImagePath = path;
        canvasImage.Sprite = sprite;
        FadeCampusImage(() => isImageDrew = true, fadeIn: true);
        return true;
    }

    void EmptyTagTask()
    {
        isImageDrew = false;
        currectImagePath = "";
        if (tweenImage.Exists())
            tweenImage.Enabled = false;
        canvasImage.Alpha = 0;
    }

    // Finishes the fade of the picture at once if the player turns the page before the fade has ended.
    void NoSwitchImageTask()
    {
        if (!tweenImage.Exists() || !tweenImage.Enabled)
            return;
        tweenImage.Enabled = false;
        canvasImage.Alpha = tweenImage.To;
        isImageDrew = tweenImage.To >= 1;
    }

    void SetNPCName(string name)
    {
        if (name.Length == 0)
            name = defaultNpcName;
        npcNameWindowObj.Active = name.Length > 0;
        if (name.Length == 0)
            return;
        name = name.Replace('\n', ' ');
        // Removes colour tags repeatedly, because the removal of one tag can form another one from the remaining text.
        while (UIUtil.ColorTag.IsMatch(name))
            name = UIUtil.ColorTag.Replace(name, "");
        npcNameText.Value = $"<color=yellow>{name}</color>";
    }

    void PlaySound(string path)
    {
        if (path.Length == 0 || !SceneManager.inst.Exists() || SceneManager.inst.uiSoundConfig is not { isMuteUi: false } sound)
            return;
        audioSource.Volume = sound.uiVolume;
        audioSource.Clip = SceneManager.soundManager.GetAudioClip(path);
        audioSource.Play();
    }
}
