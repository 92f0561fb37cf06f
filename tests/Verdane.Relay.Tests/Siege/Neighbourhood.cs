using System.Net;
using System.Net.NetworkInformation;

namespace Verdane.Relay.Tests;

/// <summary>Homes of one customer who has a whole neighbourhood of IPv6. They are there once this machine has been given such addresses.</summary>
internal static class Neighbourhood
{
    public static IPAddress[] Homes { get; } =
    [
        .. NetworkInterface.GetAllNetworkInterfaces()
            .Where(static network => network.NetworkInterfaceType == NetworkInterfaceType.Loopback)
            .SelectMany(static network => network.GetIPProperties().UnicastAddresses)
            .Select(static entry => entry.Address)
            .Where(static address => address.IsIPv6UniqueLocal),
    ];
}
