// Texts of the main screen that have no ID in the TableData enum: names of keys, legend of the map, next goals.
public static partial class StringTable
{
    /// <summary>
    /// These are plain static fields, neither constant nor read-only, so their texts can be set
    /// while the program runs. Read a field at the moment its text is shown: a string copied
    /// earlier doesn't follow a later assignment. GetStringTable with a TableData value can't reach
    /// them, so code has to use them by field name, and renaming one affects its users.
    /// </summary>
    public static string
        OpenMapKey = "", KeyDoesMore = "", NoMapHere = "", TalkKey = "", TalkToSomebody = "", LookAtThing = "", HudComesBack = "", PictureInPictureIsOff = "", MapSelf = "",
        MapPlayers = "", MapPeople = "", MapMonsters = "", MapBosses = "", MapPortals = "", MapRequests = "", MapShops = "",
        MapWeapons = "", MapSmiths = "", MapCooking = "", MapStorage = "", MapCostumes = "", MapLooks = "", MapPets = "", MapJobs = "",
        MapGuilds = "", MapCallsForHelp = "", MapHomes = "", MapTravel = "", MapBattles = "", LevelReached = "", JobAwaits = "", JobKeeperAwaits = "",
        NewPlace = "", NextPlace = "", SkillCanBeLearned = "", SkillLiesOnPage = "", MountLiesOnPage = "", SavedBarIsReplaced = "",
        SkillWantsWeapon = "", SkillWantsLevel = "", NextSkill = "",
        SkillIsInReach = "", SkillIsLent = "", SkillIsOfOtherJob = "", LevelBanner = "", NextJob = "", JobIsReady = "", BagIsFull = "", ItemIsUsedUp = "", SlotStaysEmpty = "",
        IsHome = "", AlreadyThere = "", BackToTown = "", BackToTownQuestion = "", KeyBesideOne = "", WritingEnds = "", FallCostExp = "", FallCostJobExp = "", GetUpFirst = "";
}
