namespace Config;

public enum ConfigType
{
    Space,
    Button,
    MultiButton,
    Toggle,
    RadioBox,
    CheckBox,
    Slider,
    StepSlider,
    InputText,
    TextBlock,
    TitleMessage,
    TextLine,
    RangeInput,
    ImageButton,
    List,
    Group,
    InputKeyTest,
}

public enum ConfigEditableType { Ok, Grayout, Hide }

public class EditableChangeEvent : GameEvent<ConfigEditableType>;
