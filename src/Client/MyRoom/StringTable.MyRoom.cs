public static partial class StringTable
{
    public static string
        OwnFurnitureStays = "", NoFurnitureToSell = "", GuestIsComing = "", OpenHouseOnceApplied = "", GuestsOnlyOnceApplied = "", AllFriendsAreGuests = "",
        WhereToSetDown = "", RoomIsNotPublished = "";
}
