namespace GaleFront.Game.Core.Persistence;

/// <summary>A record kept on the device as one JSON text. A member that the text lacks keeps its initial value.</summary>
public abstract class LocalDataBase
{
    /// <summary>Hooks the record to the events that it follows, once it is read or created.</summary>
    public virtual void AddListener()
    {
    }

    public virtual void RemoveListener()
    {
    }
}
