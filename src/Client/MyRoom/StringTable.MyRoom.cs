public static partial class StringTable
{
    public static string
        OwnFurnitureStays = "", GuestIsComing = "", OpenHouseOnceApplied = "", GuestsOnlyOnceApplied = "", AllFriendsAreGuests = "", WhereToSetDown = "";
}
