/// <summary>The text field of the game's windows.</summary>
public class FixedInputField : InputField;
