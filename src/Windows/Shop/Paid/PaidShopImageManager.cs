using System.Collections;
using ImageType = PaidShopImageInfo.ImageType;

namespace PaidShop;

/// <summary>Downloads the pictures of the shop, each only once, and keeps them in memory while they are shown.</summary>
public sealed class PaidShopImageManager : Component
{
    const string WEB_RES_PATH_FORMAT = "{0}web_res/new_acshop{1}/{2}";
    const int ParallelLoadCount = 3;

    readonly Dictionary<string, PaidShopImageInfo> loadedImage = [];
    readonly List<PaidShopImageInfo> reserveQueueList = [], loadingInfoList = [];

    /// <summary>Raised with true when loading begins, and with false when all pictures are loaded.</summary>
    public GameEvent<bool> onLoadStateChanged { get; } = new();

    public bool isLoading { get; private set; }

    /// <summary>Calls back with a picture, or with null if there is none. Pictures that are already loaded are returned at once.</summary>
    public void RequestImage(Action<Texture?> resultAction, ImageType type, string path)
    {
        if (path.Length == 0)
        {
            resultAction(null);
            return;
        }
        if (loadedImage.TryGetValue(path, out var loaded))
        {
            loaded.refCount++;
            resultAction(loaded.texture);
            return;
        }
        if (FindComing(path) is not { } info)
        {
            info = new() { path = path, type = type };
            // Loads headings first, then banners, then all other pictures.
            var place = reserveQueueList.FindIndex(waiting => waiting.type > type);
            reserveQueueList.Insert(place < 0 ? reserveQueueList.Count : place, info);
        }
        info.onLoadFinish.Add(resultAction);
        info.refCount++;
    }

    /// <summary>Releases a picture that was requested with this callback.</summary>
    public void CancelRequestImage(Action<Texture?> cancelAction, string path)
    {
        if (loadedImage.TryGetValue(path, out var loaded))
        {
            if (--loaded.refCount > 0)
                return;
            loadedImage.Remove(path);
            loaded.texture!.Destroy();
        }
        else if (FindComing(path) is { } info)
        {
            info.onLoadFinish.Remove(cancelAction);
            if (--info.refCount <= 0)
                reserveQueueList.Remove(info);
        }
    }

    protected override void OnUpdate()
    {
        if (loadingInfoList.Count < ParallelLoadCount && reserveQueueList.Count > 0)
        {
            var next = reserveQueueList[0];
            reserveQueueList.RemoveAt(0);
            loadingInfoList.Add(next);
            // A download continues when the shop is closed, so that the picture is cached on disk for the next visit.
            CoroutineManager.Shared.StartTask(Load(next));
        }
        if (isLoading == loadingInfoList.Count > 0)
            return;
        isLoading = !isLoading;
        onLoadStateChanged.Raise(isLoading);
    }

    protected override void OnDestroy()
    {
        foreach (var info in loadedImage.Values)
            info.texture!.Destroy();
        loadedImage.Clear();
    }

    PaidShopImageInfo? FindComing(string path) => loadingInfoList.Find(info => info.path == path) ?? reserveQueueList.Find(info => info.path == path);

    IEnumerator Load(PaidShopImageInfo info)
    {
        var file = FileOf(info);
        var texture = PaidShopUtil.LoadImage(file);
        if (texture is null)
            yield return Download(info, file, picture => texture = picture);
        else
            yield return null;
        if (!this.Exists())
        {
            texture?.Destroy();
            yield break;
        }
        loadingInfoList.Remove(info);
        if (texture is not null && info.refCount > 0)
        {
            info.texture = texture;
            loadedImage[info.path] = info;
        }
        info.onLoadFinish.Raise(info.refCount > 0 ? texture : null);
        info.onLoadFinish.Clear();
        if (info.refCount <= 0)
            texture?.Destroy();
    }

    static IEnumerator Download(PaidShopImageInfo info, string file, Action<Texture> dst)
    {
        Texture? texture = null;
        var address = WEB_RES_PATH_FORMAT.Replace("{0}", GameConstants.WebResURL).Replace("{1}", PaidShopUtil.LanguageEndCode)
            .Replace("{2}", FolderOf(info) + info.path);
        yield return WWWUtil.LoadWWW((string? _, Texture? picture) => texture = picture, address, null, null, timeOut: 5, tryCount: 2);
        if (texture is null)
            yield break;
        var graphics = SceneManager.inst.graphicConfig;
        // Processes the picture on another thread, which is safe because the picture is not shown yet.
        var kept = BackgroundWork.Start(() => Keep(texture, file, graphics));
        yield return kept;
        dst(kept.Result);
    }

    /// <summary>Reduces a new picture to the size chosen in the settings, and saves it in the cache on disk.</summary>
    static Texture Keep(Texture picture, string file, GraphicConfig graphics)
    {
        var width = graphics.GetImageSize(picture.Width);
        var height = graphics.GetImageSize(picture.Height);
        if ((width, height) != (picture.Width, picture.Height))
            picture.Resample(width, height);
        PaidShopUtil.SaveImage(picture, file);
        return picture;
    }

    // Paths come from the server. Each is escaped to a single file name, so that pictures never share a file, and a visited world cannot create
    // thousands of folders, through which the game would look at each start.
    static string FileOf(PaidShopImageInfo info) => Path.Combine(PaidShopUtil.imageCacheRootPath, FolderOf(info),
        FileNames.Of(Uri.EscapeDataString(info.path)) + SceneManager.inst.graphicConfig.LowImageSuffix);

    static string FolderOf(PaidShopImageInfo info) => info.type switch
    {
        ImageType.Category => "CategoryImg/",
        ImageType.Banner => "BannerImg/",
        _ => "IconImg/",
    };
}
