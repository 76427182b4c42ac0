using System.Collections;
using System.Text.RegularExpressions;
using static PagedMessageTags;

// Splits a tagged text into pages. All pictures, sounds and models are loaded before the first page is shown.
public partial class PagedMessageWindow
{
    // Placeholder for the player's name until all tags have been read, because a name could otherwise add tags to the text.
    const char NamePlace = '\uE000';

    readonly Dictionary<string, Sprite> spriteDictionary = [];
    BlurView? bluerView;

    public IEnumerator ExtractingCell()
    {
        var player = PlayerController.inst.Exists() ? PlayerController.inst : null;
        var playerName = Markup.Escape(player?.playerName ?? "");
        var sexNo = player?.ownAvatarDisplay.sex_no ?? 0;
        var needBluerView = false;
        foreach (var piece in messageArray)
        {
            if (string.IsNullOrEmpty(piece))
                continue;
            var text = piece.Replace(NamePlace.ToString(), "");
            var cell = new Cell { isEmpty = IsEmptyTag(text) };
            text = text.Replace(EMPTY_TAG, "");
            needBluerView |= TakeImage(cell, ref text);
            TakeSound(cell, ref text);
            text = Address(text, sexNo);
            cell.npcName = TakeTag(ref text, NPC_NAME_TAG_DIST)?[NPC_NAME_TAG_DIST.Length..].Replace(NamePlace.ToString(), playerName) ?? "";
            needBluerView |= TakeModels(cell, ref text);

            var pages = UIUtil.GetSpritTexts(messageText, text.Replace(NamePlace.ToString(), playerName));
            while (cell.loading > 0)
                yield return null;
            cell.message = pages.Count > 0 ? pages[0] : "";
            cellList.Add(cell);
            cellList.AddRange(pages.Skip(1).Select(page => new Cell { message = page, npcName = cell.npcName }));
        }
        if (needBluerView)
            bluerView = bluerView.Exists() ? bluerView : BlurView.Create(background);
        else if (bluerView.Exists())
            bluerView.Object.Destroy();
    }

    /// <summary>
    /// Returns the plain text of a conversation page, without its tags, for use outside the conversation window. Also returns the speaker's
    /// name if the page names one, otherwise null.
    /// </summary>
    public static (string? Name, string Words) WordsOf(string page)
    {
        var player = PlayerController.inst;
        var text = Address(page.Replace(NamePlace.ToString(), "").Replace(EMPTY_TAG, ""), player.ownAvatarDisplay.sex_no);
        var name = TakeTag(ref text, NPC_NAME_TAG_DIST)?[NPC_NAME_TAG_DIST.Length..];
        foreach (var kind in (string[])[IMAGE_TAG_DIST, SOUND_TAG_DIST, MODEL_TAG_DIST, AVATAR_TAG_DIST])
        {
            while (TakeTag(ref text, kind) is not null)
            {
            }
        }
        return (name, text.Replace(NamePlace.ToString(), Markup.Escape(player.playerName)));
    }

    bool TakeImage(Cell cell, ref string text)
    {
        if (TakeTag(ref text, IMAGE_TAG_DIST) is not { } path || cell.isEmpty)
            return false;
        cell.imagePath = path;
        cell.loading++;
        LoadImage(isLoaded =>
        {
            cell.loading--;
            if (!isLoaded)
                cell.imagePath = "";
        }, path);
        return true;
    }

    static void TakeSound(Cell cell, ref string text)
    {
        if (TakeTag(ref text, SOUND_TAG_DIST) is not { } path)
            return;
        cell.soundPath = path;
        cell.loading++;
        LoadSound(isLoaded =>
        {
            cell.loading--;
            if (!isLoaded)
                cell.soundPath = "";
        }, path);
    }

    /// <summary>
    /// Removes the model tags from a page's text and starts to load the models. Returns whether any model stands in front of the window's
    /// background, which must then be blurred.
    /// </summary>
    bool TakeModels(Cell cell, ref string text)
    {
        var models = new List<string>();
        var needsBlur = false;
        foreach (var kind in (string[])[MODEL_TAG_DIST, AVATAR_TAG_DIST])
        {
            while (TakeTag(ref text, kind, onlyFirst: true) is { } tag)
            {
                models.Add(tag[kind.Length..]);
                if (PartsOf(models[^1]) is not [var key, ..])
                    continue;
                cell.loading++;
                if (kind == AVATAR_TAG_DIST)
                    LoadAvatar(_ => cell.loading--, key);
                else
                {
                    needsBlur = true;
                    LoadModel(_ => cell.loading--, key);
                }
            }
        }
        if (models.Count > 0)
            cell.modelPaths = [.. models];
        return needsBlur;
    }

    /// <summary>
    /// Adapts a text to the player's character: keeps only the wording for its sex, and replaces the tag for the player's name by a
    /// placeholder.
    /// </summary>
    static string Address(string text, int sexNo)
    {
        text = text.Replace(PLAYER_NAME_TAG, NamePlace.ToString());
        text = Regex.Replace(text, REGEX_PATTERN_MALE, sexNo == 0 ? "$1" : "", RegexOptions.Singleline);
        return Regex.Replace(text, REGEX_PATTERN_FEMALE, sexNo == 1 ? "$1" : "", RegexOptions.Singleline);
    }

    public static string GetTag(string distinctionTag, string? message)
    {
        var start = message?.IndexOf(TAG_HEAD + distinctionTag, StringComparison.Ordinal) ?? -1;
        var end = start < 0 ? -1 : message!.IndexOf(TAG_BOTTOM, start, StringComparison.Ordinal);
        return end < 0 ? "" : message![start..(end + 1)];
    }

    public static string RemoveParenthesisTag(string tag) => tag[1..^1];

    public static bool IsEmptyTag(string message) => message.Contains(EMPTY_TAG, StringComparison.Ordinal);

    void LoadImage(Action<bool> result, string path)
    {
        if (spriteDictionary.ContainsKey(path))
        {
            result(true);
            return;
        }
        AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
        {
            if (SpriteOf(asset) is { } sprite)
                spriteDictionary[path] = sprite;
            result(asset is not null);
        }, path, AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Scene);
    }

    static void LoadSound(Action<bool> result, string path)
    {
        if (SceneManager.soundManager.Exists())
            SceneManager.soundManager.GetAudioClipWithLoad(loaded => result(loaded.clip is not null), path);
        else
            result(false);
    }

    static Sprite? SpriteOf(EngineObject? asset) => asset switch
    {
        Sprite sprite => sprite,
        Texture texture => UIUtil.GenerateSprite(texture),
        SceneObject thing => thing.GetBelow<Image>()?.Sprite,
        _ => null,
    };

    // Removes the first tag of a kind from the text and returns its content. Identical tags are removed too, unless onlyFirst is set.
    static string? TakeTag(ref string text, string kind, bool onlyFirst = false)
    {
        var tag = GetTag(kind, text);
        if (tag.Length == 0)
            return null;
        text = onlyFirst ? text.Remove(text.IndexOf(tag, StringComparison.Ordinal), tag.Length) : text.Replace(tag, "");
        return RemoveParenthesisTag(tag);
    }

    static string[] PartsOf(string instruction) => instruction.Split(MODEL_ATTRIBUTE_SEPARATOR, StringSplitOptions.RemoveEmptyEntries);
}
