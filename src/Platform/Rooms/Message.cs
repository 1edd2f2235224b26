namespace GaleFront.Platform.Rooms;

/// <summary>One realtime message: a type tag and ordered fields, each an int, a float, a bool or a text.</summary>
public sealed class Message(string type)
{
    private readonly List<object> fields = [];

    public string Type { get; } = type;

    public IReadOnlyList<object> Fields => fields;

    public int Count => fields.Count;

    /// <summary>Starts a message whose field 0 is the number of its sub-type.</summary>
    public static Message Create(string type, Enum subType) => new Message(type).Add(subType);

    public Message Add(int value) => Append(value);

    public Message Add(float value) => Append(value);

    public Message Add(bool value) => Append(value);

    public Message Add(string value) => Append(value);

    public Message Add(Enum value) => Append(Convert.ToInt32(value));

    public int GetInt(int index) => Field<int>(index);

    public float GetFloat(int index) => Field<float>(index);

    public bool GetBool(int index) => Field<bool>(index);

    public string GetString(int index) => Field<string>(index);

    public override string ToString() => $"{Type} [{string.Join(", ", fields)}]";

    private Message Append(object value)
    {
        fields.Add(value);
        return this;
    }

    private T Field<T>(int index) => index >= 0 && index < fields.Count && fields[index] is T value
        ? value
        : throw new InvalidDataException($"Field {index} of a \"{Type}\" message is no {typeof(T).Name}.");
}
