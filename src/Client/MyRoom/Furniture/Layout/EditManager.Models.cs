using System.Collections;
using GuildRoom;

namespace GuildRoomEdit;

public partial class EditManager
{
    /// <summary>Distance in metres within which the sound of a piece of furniture can be heard.</summary>
    const float Earshot = 7;

    /// <summary>Creates the model of a piece of furniture. Calls back with null if the furniture is unknown or has no model.</summary>
    public TaskHandle SetFurnitureStart(Action<FurnitureObject?> callback, Furniture furniture, Vector3 position, float angle) =>
        StartTask(SetFurnitureTask(callback, furniture, position, angle));

    IEnumerator SetFurnitureTask(Action<FurnitureObject?> callback, Furniture furniture, Vector3 position, float angle)
    {
        SceneObject? asset = null;
        if (furniture.furniture_element is { } row)
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, loaded) => asset = loaded as SceneObject, GetResourcePath(row),
                AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Scene);
        if (asset is null)
        {
            Log.Warning("room", $"Furniture {furniture.id} has no model.");
            callback(null);
            yield break;
        }
        var model = asset.Clone(Object);
        model.Transform.Place(position, Angles.Yaw(angle), Vector3.One);
        var piece = model.GetOrAdd<FurnitureObject>();
        piece.furniture = furniture;
        if (furniture.furniture_element is { placement_category: FurnitureData.PlacementCategory.kWall, is_pattern: false })
            model.GetOrAdd<WallSight>();
        Register(model);
        callback(piece);
    }

    /// <summary>Registers the seats of a piece of furniture, and the sound that it makes.</summary>
    static void Register(SceneObject model)
    {
        if (model.Get<FurnitureObject>()?.furniture_element is { } row)
            SurroundSound.AddTo(model, $"Sound/{row.resource_path}", Earshot);
        MapChairs.AddSeats(model);
        SceneManager.objectManager.AddObject(model);
    }

    static void DestroyFurnitureObject(FurnitureObject? model)
    {
        if (!model.Exists())
            return;
        SceneManager.objectManager.Remove(model.Object);
        model.Object.Destroy();
    }
}
