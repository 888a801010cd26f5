namespace Quorel;

/// <summary>Asks for nothing but what the answer's headers say: the time, the date and the versions that may play.</summary>
public sealed class ServerAPIHello() : ServerAPI<TessilProtocolV1EmptyResult>("hello");
