// The text field of the game's windows.
public class FixedInputField : InputField;
