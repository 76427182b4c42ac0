using System.Collections;

namespace GuildRoomEdit;

/// <summary>Loads the footprints of furniture: the floor cells that each piece covers.</summary>
public static class GridLoader
{
    const double Patience = 30;
    const int Tries = 6;

    /// <summary>Calls back when all footprints are loaded or have failed.</summary>
    public static TaskHandle LoadGridStart(Action callback) => CoroutineManager.Shared.StartTask(Load(callback));

    static IEnumerator Load(Action callback)
    {
        var table = GlobalResources.instance.furnitureData;
        var loads = table.grid_paths.Keys.Select(path => CoroutineManager.Shared.StartTask(Load(table, path))).ToArray();
        foreach (var load in loads)
            yield return load;
        callback();
    }

    static IEnumerator Load(FurnitureData table, string path)
    {
        table.grid_loading_count++;
        var error = (string?)null;
        var footprint = (Texture?)null;
        yield return WWWUtil.LoadWWW((e, picture) => (error, footprint) = (e, picture),
            ServerInfo.currentServerInfo?.ResourceServerUrl + path, null, null, Patience, Tries);
        if (footprint is null)
            Log.Warning("room", $"The footprint {path} cannot be had: {error}");
        else
            table.SetGridFromTexture2D(path, footprint);
        table.grid_loading_count--;
    }
}
