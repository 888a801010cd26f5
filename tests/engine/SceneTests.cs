namespace Quorel.Tests.Engine;
