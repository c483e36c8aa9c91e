using Autofac.Builder;
using Autofac.Core;

namespace Slipline.Engine.Injection;

/// <summary>Lets <see cref="Container.Construct{T}"/> create classes that are not bound.</summary>
internal sealed class UnboundClasses : IRegistrationSource
{
    private static readonly object Key = new();

    public bool IsAdapterForIndividualComponents => false;

    public static Service Of(Type type) => new KeyedService(Key, type);

    public IEnumerable<IComponentRegistration> RegistrationsFor(
        Service service,
        Func<Service, IEnumerable<ServiceRegistration>> registrationAccessor
    ) =>
        service is KeyedService keyed && keyed.ServiceKey == Key
            ? [RegistrationBuilder.ForType(keyed.ServiceType).As(service).ExternallyOwned().CreateRegistration()]
            : [];
}
