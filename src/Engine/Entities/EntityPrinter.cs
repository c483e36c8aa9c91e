using System.Text;

namespace Slipline.Engine.Entities;

public interface INamedEntity
{
    /// <summary>What people call an entity with these components.</summary>
    string EntityName(IReadOnlyList<IEntityComponent> components);

    /// <summary>Changes whenever the components or owners do.</summary>
    string BaseToString();
}

/// <summary>Builds the text of an entity for logs, and keeps it until the entity changes.</summary>
public sealed class EntityPrinter(Entity entity)
{
    private readonly StringBuilder _text = new();
    private string? _cached;
    private string? _cachedFor;

    public void InvalidateCache()
    {
        if (_cached != null && entity.BaseToString() != _cachedFor) _cached = null;
    }

    public string BuildToString()
    {
        if (_cached != null) return _cached;
        var components = entity.GetComponents();
        if (components.Length == 0) return "No components";
        _text.Clear().Append(entity.EntityName(components)).Append('(');
        _text.AppendJoin(", ", components.Select(EntityNames.ComponentNameOf));
        _text.Append($")(*{entity.OwnerCount})");
        _cachedFor = entity.BaseToString();
        return _cached = _text.ToString();
    }
}
