/*
 * Turns a Message into bytes and back. Encode and Decode handle an array that holds exactly one
 * message, and leave the layout to Write and Read. Those two work on a stream and stop right after
 * one message, so more may follow it there. Both must agree on the order of parts and on the kind
 * bytes.
 */
using System.Text;

namespace GaleFront.Platform.Rooms;

/// <summary>A message as bytes: its tag, the number of its fields, and each field behind a byte that names its kind.</summary>
public static class MessageCodec
{
    /// <summary>
    /// These values go over the wire by position, Int as 0 up to Text as 3, so reordering them
    /// would make peers misread each other.
    /// </summary>
    private enum Kind : byte
    {
        Int,
        Float,
        Bool,
        Text,
    }

    public static byte[] Encode(Message message)
    {
        using var bytes = new MemoryStream();
        Write(new BinaryWriter(bytes), message);
        return bytes.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are not exactly one message.</exception>
    public static Message Decode(ArraySegment<byte> bytes)
    {
        using var stream = new MemoryStream(bytes.Array!, bytes.Offset, bytes.Count);
        try
        {
            var message = Read(new BinaryReader(stream, Encoding.UTF8));
            // This exception is no IOException, so it passes the filter below unwrapped.
            return stream.Position == stream.Length ? message : throw new InvalidDataException("Bytes follow the message.");
        }
        catch (Exception broken) when (broken is IOException or FormatException)
        {
            throw new InvalidDataException("The message is cut short or garbled.", broken);
        }
    }

    public static void Write(BinaryWriter writer, Message message)
    {
        writer.Write(message.Type);
        // A message of type "a" with the int 5 takes eight bytes: 1 and the letter, 1 for the
        // count, 0 for the kind, and four for the number.
        writer.Write7BitEncodedInt(message.Count);
        foreach (var field in message.Fields)
        {
            switch (field)
            {
                case int number: Begin(Kind.Int).Write(number); break;
                case float number: Begin(Kind.Float).Write(number); break;
                case bool flag: Begin(Kind.Bool).Write(flag); break;
                // The Add overloads let in only int, float, bool and string, with enums stored as
                // int, so what remains here is text.
                default: Begin(Kind.Text).Write((string)field); break;
            }
        }

        BinaryWriter Begin(Kind kind)
        {
            writer.Write((byte)kind);
            return writer;
        }
    }

    /// <exception cref="EndOfStreamException">The stream ends first.</exception>
    public static Message Read(BinaryReader reader)
    {
        var message = new Message(reader.ReadString());
        for (var left = reader.Read7BitEncodedInt(); left > 0; left--)
        {
            _ = (Kind)reader.ReadByte() switch
            {
                Kind.Int => message.Add(reader.ReadInt32()),
                Kind.Float => message.Add(reader.ReadSingle()),
                Kind.Bool => message.Add(reader.ReadBoolean()),
                Kind.Text => message.Add(reader.ReadString()),
                _ => throw new InvalidDataException("A field is of no known kind."),
            };
        }

        return message;
    }
}
