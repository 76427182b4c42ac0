/// <summary>Tags in the texts of conversations. A tag has the form &lt;marker value&gt;; its value ends at the first &gt;.</summary>
public static class PagedMessageTags
{
    public static readonly string
        NEXT_TAG = "<next>", EMPTY_TAG = "<Empty>", PLAYER_NAME_TAG = "<pcname>",
        TAG_HEAD = "<", TAG_BOTTOM = ">",
        MALE_TAG_DIST = "m=", FEMALE_TAG_DIST = "f=",
        IMAGE_TAG_DIST = "Image/", SOUND_TAG_DIST = "Sound/", NPC_NAME_TAG_DIST = "Name/",
        MODEL_TAG_DIST = "model=", MODEL_SPECIALPATH_NPC = "npc", MODEL_SPECIALPATH_PLAYER = "player", AVATAR_TAG_DIST = "avatar=";

    /// <summary>Separates the parts of a model tag: first the model's key, then its attributes in any order.</summary>
    public const char MODEL_ATTRIBUTE_SEPARATOR = ';';

    public static readonly string
        MODEL_TAG_MOTION = "motion=", MODEL_TAG_ANCHOR = "anchor=", MODEL_TAG_OFFSET = "offset=", MODEL_TAG_ANGLE = "angle=",
        MODEL_ANCHOR_CENTER = "center", MODEL_ANCHOR_RIGHT = "right", MODEL_ANCHOR_LEFT = "left", MODEL_DELETE_PATH = "delete";

    public static readonly string tagRegexPattern = string.Format(@"\{0}{1}(.*?)\{2}", TAG_HEAD, "{0}", TAG_BOTTOM);
    public static readonly string REGEX_PATTERN_MALE = string.Format(tagRegexPattern, MALE_TAG_DIST);
    public static readonly string REGEX_PATTERN_FEMALE = string.Format(tagRegexPattern, FEMALE_TAG_DIST);
}
