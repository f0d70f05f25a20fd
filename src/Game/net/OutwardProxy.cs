using System.Net;

namespace Game;

/// <summary>The proxy that is set on this machine, kept out of the way to servers on the machine itself and to battle servers.</summary>
public class OutwardProxy(IWebProxy proxy) : IWebProxy
{
    public ICredentials? Credentials { get => proxy.Credentials; set => proxy.Credentials = value; }

    public Uri? GetProxy(Uri destination) => proxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || Servers.IsTribeServer(host.Host) || proxy.IsBypassed(host);
}
