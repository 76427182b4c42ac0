using System.Collections;

/// <summary>Runs the battle for a fort. There is none yet.</summary>
public static class TowerAttackController
{
    /// <summary>Whether a fort is fought for in a field.</summary>
    public static bool CheckSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromAttackFortFieldNo(fieldNo) is not null;

    /// <summary>Whether a fort opens a field to those who hold it.</summary>
    public static bool CheckAfterSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromReleaseFortFieldNo(fieldNo) is not null;

    public static IEnumerator Create(Action<DungeonControllerSuperClass?> callback)
    {
        callback(null);
        return ClosedRoom.Enter("the battle for the fort");
    }
}
