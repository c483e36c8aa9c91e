namespace Slipline.Engine.Entities;

/// <summary>Display names of entities. The first component of an entity that has a name here decides.</summary>
public sealed class EntityNames(params (string Component, string Name)[] names)
{
    public static readonly EntityNames None = new();

    /// <summary>Used if no component is found among the first names.</summary>
    public EntityNames? Otherwise { get; init; }

    public string? Find(IReadOnlyList<string> components)
    {
        foreach (var component in components)
        foreach (var (wanted, name) in names)
            if (component == wanted)
                return name;
        return Otherwise?.Find(components);
    }
}
